namespace Assets.Scripts.Overworld.CutsceneCMDs.CutsceneData;

public sealed record MoveCharacterCmdData : BaseCmdData
{
    public int WaypointId { get; init; }

    /// <summary>1 is an easy walk; from 4 on it is a run.</summary>
    public float CharacterSpeed { get; init; }
}

public sealed record ShowCharacterCmdData : BaseCmdData;

public sealed record HideCharacterCmdData : BaseCmdData;

public sealed record SetCharacterCmdData : BaseCmdData
{
    /// <summary>Everybody goes to where they live (true), or those who play in the cutscene come (false).</summary>
    public bool SetCharacters { get; init; }
}

public sealed record SetPositionCmdData : BaseCmdData
{
    public int WaypointId { get; init; }
}

public sealed record SetDirectionCmdData : BaseCmdData
{
    /// <summary>Degrees on the floor.</summary>
    public int Direction { get; init; }
}

public sealed record TurnDirectionCmdData : BaseCmdData
{
    /// <summary>Degrees on the floor.</summary>
    public int Direction { get; init; }

    /// <summary>Hundreds of degrees a second.</summary>
    public float Speed { get; init; }
}

public sealed record PlayAnimation3dCmdData : BaseCmdData
{
    public string Animation { get; init; } = "";
}

public sealed record Play2dAnimationCmdData : BaseCmdData
{
    [System.Text.Json.Serialization.JsonPropertyName("animationName")]
    public string AnimationName { get; init; } = "";
}

public sealed record AttachAssetCmdData : BaseCmdData
{
    public string AssetName { get; init; } = "";

    public CharacterBoneType Bone { get; init; }
}

public sealed record DetachAssetCmdData : BaseCmdData
{
    public string AssetName { get; init; } = "";

    public CharacterBoneType Bone { get; init; }
}
