/*
 * Makes the powerup service a component that is also an IService.
 */
namespace Pelorin.BubbleMinigame;

public sealed class PowerupService : Component, IService;
