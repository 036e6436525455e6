namespace Pelorin.Audio;

/// <summary>The voices and steps of the clinic's characters.</summary>
public sealed class CharacterAudioService : Component, IService
{
    public void PlayClip(SoundEnum clipName) => ServiceManager.GetService<PLAudioService>().Play(clipName, SoundBus.Cutscenes, 1);
}
