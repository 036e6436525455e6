namespace Pelorin.Overworld.Dialogues;

/// <summary>Where a portrait stands on its side of the screen.</summary>
public enum SpeakerPlace
{
    OutOfView,
    Single,

    /// <summary>Of the earlier one of two.</summary>
    First,

    /// <summary>Of the later one of two.</summary>
    Second,
}
