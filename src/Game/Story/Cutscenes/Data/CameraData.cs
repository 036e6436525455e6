namespace Assets.Scripts.Overworld.CutsceneCMDs.CutsceneData;

public sealed record MoveCameraCmdData : BaseCmdData
{
    public float MoveTime
    {
        get;
        init => field = Limit(value);
    }

    public int CameraId { get; init; }
}

public sealed record SetCameraCmdData : BaseCmdData
{
    public int CameraId { get; init; }
}

public sealed record SetCameraZoomCmdData : BaseCmdData
{
    /// <summary>Half the height of what is seen, in units of the world.</summary>
    public float ZoomValue { get; init; }

    /// <summary>Seconds, whatever the name says.</summary>
    public float ZoomSpeed
    {
        get;
        init => field = Limit(value);
    }
}

public sealed record ShakeCameraCmdData : BaseCmdData
{
    public float ShakeStrength { get; init; }

    public float ShakeTime
    {
        get;
        init => field = Limit(value);
    }
}
