/*
 * Plays a sound on the cutscene bus at volume 1 and then waits for as long as the clip lasts.
 */
using System.Collections;

namespace Assets.Scripts.Overworld.CutsceneCMDs;

public sealed class PlaySoundCmd : BaseCmd<PlaySoundCmdData>
{
    protected override IEnumerator Play()
    {
        var audio = ServiceManager.GetService<PLAudioService>();
        audio.Play(Data.SoundClip, SoundBus.Cutscenes, volume: 1);
        yield return Wait.Seconds(audio.GetSoundEnumClipLength(Data.SoundClip));
    }
}
