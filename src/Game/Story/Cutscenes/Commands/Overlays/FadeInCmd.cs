/*
 * Starts the overlay's fade-in with the given time, then yields each frame until the overlay
 * service is no longer fading.
 */
using System.Collections;

namespace Assets.Scripts.Overworld.CutsceneCMDs;

/// <summary>The player sees the clinic again.</summary>
public sealed class FadeInCmd : BaseCmd<FadeInCmdData>
{
    protected override IEnumerator Play()
    {
        var darkness = ServiceManager.GetService<FadeOverlayService>();
        darkness.FadeIn(Data.FadeInTime);
        while (darkness.IsFading)
        {
            yield return null;
        }
    }
}
