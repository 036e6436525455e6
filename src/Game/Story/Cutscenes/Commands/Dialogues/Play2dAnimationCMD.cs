/*
 * Shows an expression on a speaker of the current dialogue and waits for it, if the speaker
 * returns anything to wait for.
 */
using System.Collections;

namespace Assets.Scripts.Overworld.CutsceneCMDs;

/// <summary>Somebody in the conversation makes a face.</summary>
public sealed class Play2dAnimationCMD : BaseCmd<Play2dAnimationCmdData>
{
    protected override IEnumerator Play()
    {
        // No dialogue at all and a character missing from it lead to the same report.
        if (ServiceManager.GetService<DialogueService>().CurrentDialogue?.FindSpeaker(Character) is not { } speaker)
        {
            Report($"{Character} doesn't talk.");
        }
        else if (speaker.ShowAnimation(Data.AnimationName) is { } expression)
        {
            yield return expression;
        }
    }
}
