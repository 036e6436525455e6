using Assets.Scripts.Overworld.CutsceneCMDs;
using Pelorin.Manager;
using Pelorin.Manager.Popup;
using Pelorin.Overworld;
using Pelorin.PelorinConfig;
using Pelorin.Players;
using Vostrel.Engine.Hosts;
using Vostrel.Services;

namespace Pelorin.Gallery.Cutscenes;

/// <summary>Enters the clinic as it looks at some point of the story, with everybody who lives there by then.</summary>
internal static class ClinicVisit
{
    /// <summary>By then everybody has ended the gestures of the last cutscenes, and offers have popped up.</summary>
    private const double SecondsToSettle = 3;

    /// <param name="host">A game that was not started yet.</param>
    /// <param name="cutscenes">So many were seen before.</param>
    /// <param name="tasks">What is on offer.</param>
    public static void Begin(HeadlessHost host, int cutscenes, IEnumerable<int> tasks)
    {
        GivenConsent.On(host.Runtime.Platform);
        PelorinGame.Start(host.Runtime);
        host.StepUntil(() => host.Runtime.Scenes.Active.Name == SceneNames.Loading && ServiceManager.GetService<LoadingService>().EveryThingInitialized);
        var account = ServiceManager.GetService<PlayerAccountService>();
        account.SetFirstVideoPlayed(true);
        account.SetFinishedLevels([1]);
        account.SetFinishedCutscenes([.. Enumerable.Range(0, Math.Max(1, cutscenes))]);
        account.SetAvailableCutscenes([.. tasks]);
        EnterClinic(host);
        ShowWhatWasChanged(cutscenes);
        host.StepSeconds(SecondsToSettle);
        CloseWhatPoppedUp(host);
    }

    private static void EnterClinic(HeadlessHost host)
    {
        var isThere = false;
        var scenes = ServiceManager.GetService<PelorinSceneService>();
        scenes.ChangeScene(SceneNames.Environment);
        scenes.OnSceneChangeFadeInComplete += () => isThere = host.Runtime.Scenes.Active.Name == SceneNames.Environment;
        host.StepUntil(() => isThere);
    }

    /// <summary>Only in the clinic there are tasks that know what earlier cutscenes have left behind.</summary>
    private static void ShowWhatWasChanged(int cutscenes)
    {
        var tasks = ServiceManager.GetService<TaskService>();
        var rooms = ServiceManager.GetService<EnvironmentService>();
        var earlier = ServiceManager.GetService<ConfigWrapper>().GetAllCutsceneConfigs().Where(row => row.Id < cutscenes);
        foreach (var command in earlier.SelectMany(row => tasks.GetOrCreateTask(row.Id)!.GetCMDs()))
        {
            command.SkipCmd();
            if (command is ShowCMD { Data: var shown })
            {
                Keep(rooms.FindPLAsset(shown.AssetId)!, shown.AssetState);
            }
        }

        foreach (var thing in rooms.GetCurrentPLAssets())
        {
            thing.Setup(isSceneChange: true);
        }
    }

    /// <summary>What appears in a cutscene is missing to whoever skips it, but not to whoever has watched it.</summary>
    private static void Keep(PLAsset shown, PLAssetState state)
    {
        foreach (var thing in shown.WholeGroup)
        {
            ServiceManager.GetService<PlayerAccountService>().SetPLAssetData(new() { Name = thing.Data.Name, State = state }, saveAssets: false);
        }
    }

    private static void CloseWhatPoppedUp(HeadlessHost host)
    {
        var popups = ServiceManager.GetService<PLPopupService>();
        while (popups.HasOpenOrPendingPopups())
        {
            popups.CloseAllPopups();
            host.Step();
        }
    }
}
