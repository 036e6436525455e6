namespace Assets.Scripts.Overworld.CutsceneCMDs.CutsceneData;

public sealed record StartDialogueCmdData : BaseCmdData
{
    public int DialogueId { get; init; }

    public float FadeTime
    {
        get;
        init => field = Limit(value);
    }
}

public sealed record MoveSpeakerCmdData : BaseCmdData
{
    public SpeakerPosition Position { get; init; }
}

public sealed record ShowTextCmdData : BaseCmdData
{
    public int TextId { get; init; }

    /// <summary>The face that goes with it.</summary>
    public string AnimationTriggerName { get; init; } = "";

    /// <summary>Needed before somebody else speaks: the name is read only when the box opens.</summary>
    public bool CloseSpeechBubbleAfterTextIsFinished { get; init; }
}

public sealed record ChangeTextSpeedMultiplierData : BaseCmdData
{
    /// <summary>2 is normal.</summary>
    public int NewTextSpeedMultiplier { get; init; }
}

public sealed record EndDialogueCmdData : BaseCmdData
{
    public float FadeTime
    {
        get;
        init => field = Limit(value);
    }
}
