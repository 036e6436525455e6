/*
 * Has the current dialogue write a line for a character and waits until the typing ends.
 */
using System.Collections;

namespace Assets.Scripts.Overworld.CutsceneCMDs;

/// <summary>Somebody says a line.</summary>
public sealed class ShowTextCMD : BaseCmd<ShowTextCmdData>
{
    protected override bool MayTakeLong => true;

    protected override IEnumerator Play()
    {
        if (ServiceManager.GetService<DialogueService>().CurrentDialogue is not { } dialogue)
        {
            Report("nobody talks.");
            yield break;
        }

        // A character who is not among the speakers only misses the animation; the text is shown
        // all the same.
        dialogue.FindSpeaker(Character)?.ShowAnimation(Data.AnimationTriggerName);
        dialogue.ShowText(Character, Data.TextId, Data.CloseSpeechBubbleAfterTextIsFinished, CutsceneId);
        // The dialogue may go away while it types, so its life is checked first and also ends the
        // wait.
        while (dialogue.IsAlive && dialogue.IsSpeakerTyping())
        {
            yield return null;
        }
    }
}
