namespace Pelorin.Overworld;

/// <summary>The room that is shown, with all that others look for in it.</summary>
public sealed class Environment : Component
{
    private IReadOnlyList<CleanedEnviornmentSprite> pictures = [];

    public EnvironmentType EnvironmentType { get; internal set; }

    /// <summary>Where the camera may be, seen from where it starts.</summary>
    public Rectangle? CameraBox { get; init; }

    /// <summary>Says who stands in front of whom.</summary>
    public DepthOrder DepthOrder { get; init; } = new([]);

    public Node? ChangeEnvironmentButton { get; init; }

    public IReadOnlyList<PLAsset> PlAssets { get; private set; } = [];

    public IReadOnlyList<Waypoint> Waypoints => Node.GetAllInChildren<Waypoint>();

    public IReadOnlyList<EffectPoint> EffectPoints => Node.GetAllInChildren<EffectPoint>();

    public IReadOnlyList<CameraPoint> CameraPoints => Node.GetAllInChildren<CameraPoint>();

    public IReadOnlyList<TaskPin> TaskPins => Node.GetAllInChildren<TaskPin>(includeInactive: true);

    /// <summary>Some of what is seen is still on its way.</summary>
    public bool IsLoading => Node.IsAlive && (PlAssets.Any(static thing => thing.IsLoading) || pictures.Any(static picture => picture.IsLoading));

    public void ToggleUI(bool active) => ChangeEnvironmentButton?.Active = active;

    protected override void Created()
    {
        PlAssets = Node.GetAllInChildren<PLAsset>();
        pictures = Node.GetAllInChildren<CleanedEnviornmentSprite>();
        ServiceManager.GetService<CmdListService>().CMDListSetUI += ToggleUI;
    }

    protected override void Destroyed() => ServiceManager.FindService<CmdListService>()?.CMDListSetUI -= ToggleUI;
}
