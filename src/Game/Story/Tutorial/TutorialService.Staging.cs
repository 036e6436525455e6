using Pelorin.UI.Tutorial;
using Vostrel.Engine.Interface;

namespace Pelorin.Manager;

/// <summary>What else lessons can be staged with: words, and holes in the dark.</summary>
public sealed partial class TutorialService
{
    public TutorialBox Box => Screen.Box;

    public TutorialHole UnmaskOval => Screen.Overlay.Oval;

    /// <summary>Makes it dark; with <paramref name="blocking"/> nothing below takes taps.</summary>
    public void FadeOut(float duration, bool blocking) => Screen.Overlay.FadeOut(duration, blocking);

    public void FadeIn(float duration) => Screen.Overlay.FadeIn(duration);

    /// <param name="path">Names from any node down to the target, with "/" between them.</param>
    public void SetUnmask(TutorialHole mask, string path, float scale, bool animation)
    {
        var names = path.Split('/', 2);
        var start = Runtime.FindNode(names[0]);
        if ((names.Length == 1 ? start : start?.FindChild(names[1])) is UiNode target)
        {
            SetUnmask(mask, target, scale, animation);
        }
        else
        {
            Log.Error($"<color=green>[{Node.Name}] </color>Couldn't find asset: {path}");
        }
    }

    public void SetUnmask(TutorialHole mask, UiNode target, float scale, bool animation) => mask.Open(target, scale, animation);
}
