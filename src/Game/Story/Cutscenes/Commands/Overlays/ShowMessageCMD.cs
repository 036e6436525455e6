using System.Collections;

namespace Assets.Scripts.Overworld.CutsceneCMDs;

/// <summary>A few words in the middle of the screen.</summary>
public sealed class ShowMessageCMD : BaseCmd<ShowMessageCmdData>
{
    protected override IEnumerator Play() => MessageTextUI.Instance!.Show(
        LocaUtilities.GetTranslation($"C{CutsceneId}_M{Data.MessageId}"), Data.WaitTime, Data.TextEffect);
}
