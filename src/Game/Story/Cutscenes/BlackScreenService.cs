/*
 * Adds to Component only a service type of its own.
 */
namespace Pelorin.Manager;

public sealed class BlackScreenService : Component, IService;
