/*
 * Adds no behaviour of its own to Component and IService.
 */
namespace Pelorin.Audio;

public sealed class CharacterAudioService : Component, IService;
