/*
 * Starts the overlay's fade-out with the given time, then yields each frame until the overlay
 * service is no longer fading.
 */
using System.Collections;

namespace Assets.Scripts.Overworld.CutsceneCMDs;

/// <summary>The clinic goes dark.</summary>
public sealed class FadeOutCmd : BaseCmd<FadeOutCmdData>
{
    protected override IEnumerator Play()
    {
        var darkness = ServiceManager.GetService<FadeOverlayService>();
        darkness.FadeOut(Data.FadeOutTime);
        while (darkness.IsFading)
        {
            yield return null;
        }
    }
}
