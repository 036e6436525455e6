/*
 * Holds no state or behaviour beyond what Component gives it.
 */
namespace Pelorin.Manager;

public sealed class OverworldTrackedUIService : Component, IService;
