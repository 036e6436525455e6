/*
 * Plays the dialogue service's own ending routine, which is given the fade time.
 */
using System.Collections;

namespace Assets.Scripts.Overworld.CutsceneCMDs;

/// <summary>Ends a conversation.</summary>
public sealed class EndDialogueCmd : BaseCmd<EndDialogueCmdData>
{
    protected override IEnumerator Play() => ServiceManager.GetService<DialogueService>().End(Data.FadeTime);
}
