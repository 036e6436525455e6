/*
 * An empty service component that adds nothing to its base types.
 */
namespace Pelorin.BubbleMinigame;

public sealed class AvatarService : Component, IService;
