/*
 * Carries the settings of the commands that cover the screen or show artwork and messages on it.
 * Each time passes through Limit when it is set, so whoever reads it gets 0 to 30 seconds. Names,
 * ids and colours are kept as they come.
 */
namespace Assets.Scripts.Overworld.CutsceneCMDs.CutsceneData;

public sealed record FadeOutCmdData : BaseCmdData
{
    public float FadeOutTime
    {
        get;
        init => field = Limit(value);
    }
}

public sealed record FadeInCmdData : BaseCmdData
{
    public float FadeInTime
    {
        get;
        init => field = Limit(value);
    }
}

public sealed record OverlayCmdData : BaseCmdData
{
    /// <summary>
    /// A time left out stays 0, since the limit runs only when a value is set.
    /// </summary>
    public float FadeTime
    {
        get;
        init => field = Limit(value);
    }

    /// <summary>Red, green, blue and alpha from 0 to 1, as a list in JSON.</summary>
    public string ColorValueParsed { get; init; } = "";
}

public sealed record ShowArtworkCMDData : BaseCmdData
{
    public string AssetName { get; init; } = "";

    public float FadeTime
    {
        get;
        init => field = Limit(value);
    }
}

public sealed record HideArtworkCMDData : BaseCmdData
{
    public float FadeTime
    {
        get;
        init => field = Limit(value);
    }
}

public sealed record ShowMessageCmdData : BaseCmdData
{
    public int MessageId { get; init; }

    public float WaitTime
    {
        get;
        init => field = Limit(value);
    }

    public ShowMessageCmdTextEffect TextEffect { get; init; }
}

public enum ShowMessageCmdTextEffect
{
    /// <summary>
    /// Comes first and so has the value 0: a message that names no effect gets this one.
    /// </summary>
    None,
    Wave,
    Bounce,
}
