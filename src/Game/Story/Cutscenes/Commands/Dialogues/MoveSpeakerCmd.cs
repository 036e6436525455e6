using System.Collections;
using Assets.Scripts.Overworld.CutsceneCMDs.Commands;
using Assets.Scripts.Overworld.CutsceneCMDs.CutsceneData;
using Pelorin.Overworld.Dialogues;

namespace Assets.Scripts.Overworld.CutsceneCMDs;

/// <summary>Somebody joins the conversation, changes the side or leaves it.</summary>
public sealed class MoveSpeakerCmd : BaseCmd<MoveSpeakerCmdData>
{
    protected override IEnumerator Play()
    {
        if (ServiceManager.GetService<DialogueService>().CurrentDialogue is not { } dialogue)
        {
            Report("nobody talks.");
            yield break;
        }

        var speaker = dialogue.SetupSpeakerFirstTime(Character);
        dialogue.SlidePersonIn(speaker, Data.Position);
        while (speaker is { IsAlive: true, IsMoving: true })
        {
            yield return null;
        }
    }
}
