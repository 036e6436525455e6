/*
 * An empty component that adds nothing to Component and IService.
 */
namespace Pelorin.Audio;

public sealed class BubbleSoundService : Component, IService;
