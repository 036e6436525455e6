using System.Collections;
using Assets.Scripts.Overworld.CutsceneCMDs.Commands;
using Assets.Scripts.Overworld.CutsceneCMDs.CutsceneData;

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
