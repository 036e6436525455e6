using System.Collections;
using Assets.Scripts.Overworld.CutsceneCMDs.Commands;
using Assets.Scripts.Overworld.CutsceneCMDs.CutsceneData;

namespace Assets.Scripts.Overworld.CutsceneCMDs;

/// <summary>A few words in the middle of the screen.</summary>
public sealed class ShowMessageCMD : BaseCmd<ShowMessageCmdData>
{
    protected override IEnumerator Play() => MessageTextUI.Instance!.Show(
        LocaUtilities.GetTranslation($"C{CutsceneId}_M{Data.MessageId}"), Data.WaitTime, Data.TextEffect);
}
