/*
 * A component without members, which only carries the IService type.
 */
namespace Pelorin.Manager;

public sealed class TimeService : Component, IService;
