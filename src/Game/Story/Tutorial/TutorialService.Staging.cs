using System.Collections;
using Pelorin.Miscellaneous;

namespace Pelorin.Manager;

/// <summary>What else lessons can be staged with: words, holes in the dark, pauses, and pieces that stand out.</summary>
public sealed partial class TutorialService
{
    /// <summary>They touch each other.</summary>
    private static readonly BubblePosition[] ExamplePositions = [new(3, 2), new(4, 2), new(4, 3), new(5, 1)];

    private Routine? clickTimer;

    public TutorialBox Box => Screen.Box;

    public TutorialHole UnmaskRound => Screen.Overlay.Round;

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

    public void RemoveUnmask(TutorialHole mask) => mask.Close();

    /// <summary>The scene takes no new presses. Buttons still do.</summary>
    public void SetTutorialBlockingActive() => StandardInputMode.Instance.Paused = true;

    public void SetTutorialBlockingInactive() => StandardInputMode.Instance.Paused = false;

    /// <summary>Lifts a few pieces out of the dark, to show what a group is.</summary>
    public void SetBubblesForTutorial()
    {
        foreach (var position in ExamplePositions)
        {
            if (Board.Bubbles.TryGetValue(position, out var piece))
            {
                piece.SetBubbleForTutorial();
            }
        }
    }

    public void ResetBubblesFromTutorial()
    {
        foreach (var piece in Board.Bubbles.Values)
        {
            piece.ResetFromTutorial();
        }
    }

    /// <summary>Calls back later, unless <see cref="ResetClickTimer"/> or another call comes first.</summary>
    public void WaitBetweenSteps(float seconds, Action methodToCall)
    {
        ResetClickTimer();
        clickTimer = Run(CallLater());

        IEnumerator CallLater()
        {
            yield return Wait.Seconds(seconds);
            methodToCall();
        }
    }

    public void ResetClickTimer() => clickTimer?.Stop();
}
