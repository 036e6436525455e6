using System.Collections;

namespace Pelorin.Overworld;

/// <summary>The way from an empty scene to a clinic that the player can look at.</summary>
public sealed partial class EnvironmentService
{
    private const string TemplateName = "CleanedEnvironment";
    private const string TemplateFolder = "Prefabs/Environments/";

    internal const string TemplateKey = TemplateFolder + TemplateName + ".prefab";

    private static PlayerAccountService Account => ServiceManager.GetService<PlayerAccountService>();

    /// <summary>All rooms are one picture, so it is the same for each of them.</summary>
    public IEnumerator StartEnvironmentLoading(EnvironmentType next)
    {
        yield return ServiceManager.GetService<ResourceService>().LoadRessource<NodeTemplate>(TemplateKey, out var template);
        var room = Build(template.Asset);
        if (room != null)
        {
            ServiceManager.GetService<PLAudioService>().ChangePlayingBGM(SoundEnum.Outside);
            Place(room, next);
        }

        ServiceManager.OnAfterSceneChanged();
        ServiceManager.GetService<PelorinSceneService>().EndEnvironmentLoading();
        if (room == null)
        {
            ReportMissingRoom();
            yield break;
        }

        Account.SetLastEnvironment(next);
        SetupPLAssets();
        OnEnvironmentLoaded?.Invoke();
        if (Cutscenes.ListRunning)
        {
            SetTaskPins(false);
        }
        else
        {
            StartCutscene();
        }

        yield return Wait.While(() => room.IsLoading);
    }

    private static Environment? Build(NodeTemplate? template)
    {
        try
        {
            return template?.Build().Get<Environment>();
        }
        catch (Exception exception)
        {
            Log.Exception(exception, "the plan of the clinic");
            return null;
        }
    }

    private void Place(Environment room, EnvironmentType type)
    {
        current?.Node.Destroy();
        current = room;
        room.EnvironmentType = type;
        room.Node.Parent = Parent ?? Node;
        if (room.CameraBox is { } box)
        {
            ServiceManager.GetService<OverworldCameraService>().SetBoxCollider(box);
        }

        if (room.Waypoints is { Count: > 0 } waypoints)
        {
            ServiceManager.GetService<PathService>().Waypoints = waypoints;
        }
    }

    /// <summary>One thing with a bad record must not keep all others from the player: it stays as it was at first.</summary>
    private void SetupPLAssets()
    {
        foreach (var thing in GetCurrentPLAssets())
        {
            try
            {
                thing.Setup(isSceneChange: true);
            }
            catch (ArgumentOutOfRangeException exception)
            {
                Log.Warning($"{thing.Data.Name} shows its first look: {exception.Message}");
                thing.ShowFirstLook();
            }
        }
    }

    /// <summary>A new player sees the first one at once; one that was interrupted begins anew.</summary>
    private static void StartCutscene()
    {
        var tasks = ServiceManager.GetService<TaskService>().AvailableTasks;
        if (Account.GetFinishedCutscenes().Count == 0)
        {
            if (tasks.Count > 0)
            {
                StartFirst(tasks[0]);
            }
        }
        else if (Account.GetStartedCutscene() is not CutsceneAccount.NoCutscene and var started)
        {
            if (tasks.FirstOrDefault(task => task.Id == started) is { } interrupted)
            {
                Cutscenes.StartCmdList(interrupted, saveStartedCutscene: true);
            }
            else
            {
                // It is missing from the sheet, so that nobody else brings the people.
                ServiceManager.GetService<CharacterService>().ResetAllCharacters(0, null);
            }
        }
        else if (Account.TaskForTestingPurpose is { IsAlive: true } preview)
        {
            Cutscenes.StartCmdList(preview, saveStartedCutscene: false);
        }
    }

    /// <summary>The star of the first level pays for it, without a question.</summary>
    private static void StartFirst(Task task) => Account.SaveTogether(() =>
    {
        Cutscenes.StartCmdList(task, saveStartedCutscene: true);
        if (Account.GetPlayerStars() == 1)
        {
            Account.DecreasePlayerStars(task.TaskCost);
        }
    });

    private static void ReportMissingRoom()
    {
        Log.Error($"{TemplateName} Prefab not found at {TemplateFolder}");
        ServiceManager.GetService<PLPopupService>().OpenPopup<ErrorPopup, ErrorPopupData>(new() { DisplayText = TemplateName });
    }
}
