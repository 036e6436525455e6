/*
 * Starts the artwork's fade-out and waits for the same time that the fade was given.
 */
using System.Collections;

namespace Assets.Scripts.Overworld.CutsceneCMDs;

public sealed class HideArtworkCMD : BaseCmd<HideArtworkCMDData>
{
    protected override IEnumerator Play()
    {
        ServiceManager.GetService<ArtworkOverlayService>().FadeOut(Data.FadeTime);
        yield return Wait.Seconds(Data.FadeTime);
    }
}
