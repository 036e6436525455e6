using System.Collections;

namespace Assets.Scripts.Overworld.CutsceneCMDs.Commands;

/// <summary>
/// A cutscene counts only once it is over: until then nothing of it is saved but its number, so one that was interrupted
/// begins anew, in a clinic that looks as before.
/// </summary>
public sealed partial class CmdListService
{
    private const float FadeSeconds = 0.3f;

    private readonly Dictionary<string, PLAssetData> changedPLAssets = [];

    public void AddChangedPLAsset(PLAssetData data)
    {
        Log.Info($"Set Data for cache only {data.Name}");
        changedPLAssets[data.Name!] = data;
    }

    /// <summary>How a thing looks since the cutscene has changed it. Another room may have been built since.</summary>
    public PLAssetData? GetChangedPLAsset(string name) => changedPLAssets.GetValueOrDefault(name)?.Copy();

    private void CMDListFinished()
    {
        var played = task!;
        ReportStart();
        ListRunning = false;
        playedTasks.Add(played);
        KeepResults(played, CutsceneAccount.NoCutscene);
        playedTasks.ForEach(Tasks.DeleteTask);
        try
        {
            CMDListEnded?.Invoke(played.Id);
        }
        finally
        {
            ServiceManager.GetService<PLNewsService>().TryToShowNews();
            LetPlayerPlay(true);
            Run(ClearStage());
        }
    }

    /// <summary>Unless another savegame has come meanwhile, in which it never began.</summary>
    private void KeepResults(Task played, int nextId)
    {
        if (isNoted && Account.GetStartedCutscene() != played.Id)
        {
            return;
        }

        Account.SaveTogether(() =>
        {
            if (!Account.DontSave)
            {
                Tasks.AddFinishedTask(played);
                Storylines.SaveTempData();
            }

            if (changedPLAssets.Count > 0)
            {
                Account.SetMultiplePLAssetData([.. changedPLAssets.Values], saveAssets: true);
                changedPLAssets.Clear();
            }

            Account.SetStartedCutscene(nextId);
        });
    }

    /// <summary>
    /// Whatever a cutscene has forgotten, the player sees the clinic and can play. What its last commands do comes first.
    /// </summary>
    private IEnumerator ClearStage()
    {
        yield return null;
        if (ListRunning || !PelorinSceneService.IsInClinic)
        {
            yield break;
        }

        var darkness = ServiceManager.GetService<FadeOverlayService>();
        if (darkness.IsShut)
        {
            darkness.FadeIn(FadeSeconds);
        }

        ServiceManager.GetService<ArtworkOverlayService>().FadeOut(FadeSeconds);
        yield return ServiceManager.GetService<DialogueService>().End(FadeSeconds);
        yield return Wait.While(() => MainUIService.MainUISlideActive);
        var main = ServiceManager.GetService<MainUIService>();
        if (!ListRunning && (main.TopUIsShowing() || main.BottomUIIsShowing()))
        {
            CMDListSetUI?.Invoke(true);
        }
    }
}
