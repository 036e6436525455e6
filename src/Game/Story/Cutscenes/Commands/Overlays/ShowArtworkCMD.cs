/*
 * Starts the fade-in of the named artwork and waits for the same time that the fade was given.
 */
using System.Collections;

namespace Assets.Scripts.Overworld.CutsceneCMDs;

/// <summary>A picture fills the screen.</summary>
public sealed class ShowArtworkCMD : BaseCmd<ShowArtworkCMDData>
{
    protected override IEnumerator Play()
    {
        ServiceManager.GetService<ArtworkOverlayService>().FadeIn(Data.AssetName, Data.FadeTime);
        yield return Wait.Seconds(Data.FadeTime);
    }
}
