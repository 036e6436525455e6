/*
 * Declares a service component that has no members of its own.
 */
namespace Pelorin.Manager;

public sealed class PLLocationService : Component, IService;
