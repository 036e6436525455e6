namespace Pelorin.Overworld.Dialogues.UInterface;

/// <summary>The faces that people and animals make.</summary>
public enum NPCAnimationTrigger
{
    Neutral,
    Happy,
    Sad,
    Excited,
    Smiling,
    Surprised,
    Thoughtful,
    Eager,
}
