/*
 * Turns the written name of a face into a trigger for NPCImage.ShowAnimation, which logs an error
 * when null comes back.
 */
namespace Pelorin.Overworld.Dialogues.UInterface;

/// <summary>Some data call an expression by another name.</summary>
public static class Expressions
{
    private static readonly Dictionary<string, NPCAnimationTrigger> OtherNames = new()
    {
        ["Happiness"] = NPCAnimationTrigger.Happy,
        ["Smile"] = NPCAnimationTrigger.Smiling,
        ["Surprise"] = NPCAnimationTrigger.Surprised,
        ["Thinking"] = NPCAnimationTrigger.Thoughtful,
    };

    /// <summary>
    /// TryParse also accepts numbers, so IsDefined turns away "99". Case counts: "happy" finds
    /// nothing.
    /// </summary>
    public static NPCAnimationTrigger? Find(string name) =>
        Enum.TryParse<NPCAnimationTrigger>(name, out var trigger) && Enum.IsDefined(trigger) ? trigger
        : OtherNames.TryGetValue(name, out var other) ? other
        : null;
}
