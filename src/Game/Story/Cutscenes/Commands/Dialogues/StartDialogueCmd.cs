/*
 * Plays the dialogue service's own opening routine for the given dialogue and fade time.
 */
using System.Collections;

namespace Assets.Scripts.Overworld.CutsceneCMDs;

/// <summary>Begins a conversation.</summary>
public sealed class StartDialogueCmd : BaseCmd<StartDialogueCmdData>
{
    protected override IEnumerator Play() => ServiceManager.GetService<DialogueService>().Begin(Data.DialogueId, Data.FadeTime);
}
