namespace Pelorin.Overworld;

/// <summary>What makes a character different from others of its kind.</summary>
/// <param name="MakeBody">Joins its parts, with or without legs.</param>
/// <param name="Manner">How it moves.</param>
/// <param name="Folders">Where its pictures are: first what it wears, then what it always has.</param>
internal sealed record Role(Func<PuppetPart, bool, Body> MakeBody, Manner Manner, params string[] Folders)
{
    /// <summary>The face that it makes when nothing else is going on.</summary>
    public NPCAnimationTrigger UsualFace { get; init; } = NPCAnimationTrigger.Smiling;

    /// <summary>How much larger than people it is shown in dialogues.</summary>
    public float PortraitScale { get; init; } = 1;
}
