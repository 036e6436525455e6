/*
 * A component that counts as a service, without members of its own.
 */
namespace Pelorin.Manager;

public sealed class PLSupportSessionService : Component, IService;
