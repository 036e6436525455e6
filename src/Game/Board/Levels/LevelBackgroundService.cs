/*
 * Makes a component available as a service, without members of its own.
 */
namespace Pelorin.BubbleMinigame;

public sealed class LevelBackgroundService : Component, IService;
