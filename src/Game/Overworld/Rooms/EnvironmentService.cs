namespace Pelorin.Overworld;

/// <summary>Puts the clinic in place and says what is in it.</summary>
public sealed partial class EnvironmentService : Component, IService
{
    private Environment? current;

    /// <summary>Everything is in place and looks as the player left it.</summary>
    public event Action? OnEnvironmentLoaded;

    /// <summary>What the room is put into; the node of the service where none is set.</summary>
    public Node? Parent { get; init; }

    private static CmdListService Cutscenes => ServiceManager.GetService<CmdListService>();

    public Environment? GetCurrentEnvironment() => current;

    public EnvironmentType GetCurrentEnvironmentType() => current?.EnvironmentType ?? EnvironmentType.None;

    public IReadOnlyList<PLAsset> GetCurrentPLAssets() => current?.PlAssets ?? [];

    public IReadOnlyList<Waypoint> GetCurrentWaypoints() => current?.Waypoints ?? [];

    public IReadOnlyList<CameraPoint> GetCurrentCameraPoints() => current?.CameraPoints ?? [];

    public IReadOnlyList<EffectPoint> GetCurrentEffectPoints() => current?.EffectPoints ?? [];

    public IReadOnlyList<TaskPin> GetCurrentTaskPins() => current?.TaskPins ?? [];

    /// <summary>By its number in the config; none if it is not in this room.</summary>
    public PLAsset? FindPLAsset(int configId) => GetCurrentPLAssets().FirstOrDefault(thing => thing.ConfigId == configId);

    public CameraPoint? FindCameraPoint(int id) => GetCurrentCameraPoints().FirstOrDefault(point => point.Id == id);

    public void OnAllRegistered()
    {
        Cutscenes.CMDListStarted += DisableTaskPins;
        ServiceManager.GetService<TaskService>().OnTasksCreated += EnableTaskPins;
    }

    public void SwitchEnvironment(EnvironmentType next, LoadingType loadingType) =>
        ServiceManager.GetService<PelorinSceneService>().StartEnvironmentLoading(next, loadingType);

    public void ToggleUI(bool active) => current?.ToggleUI(active);

    /// <summary>Nothing is offered while a cutscene plays.</summary>
    private void DisableTaskPins(int cutsceneId) => SetTaskPins(false);

    /// <summary>Those without a task go again by themselves.</summary>
    private void EnableTaskPins() => SetTaskPins(!Cutscenes.ListRunning);

    private void SetTaskPins(bool active)
    {
        foreach (var pin in GetCurrentTaskPins())
        {
            pin.Node.Active = active;
        }
    }
}
