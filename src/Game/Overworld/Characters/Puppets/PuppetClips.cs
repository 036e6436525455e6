namespace Pelorin.Overworld;

/// <summary>What clips of puppets move besides joints.</summary>
internal static class PuppetClips
{
    public static Clip Feel(this Clip clip, Face face, NPCAnimationTrigger expression) =>
        clip.Set(face, Face.ExpressionProperty, (0, expression));

    public static Clip Talk(this Clip clip, Face face) => clip.Set(face, Face.TalksProperty, (0, true));

    public static Clip Hand(this Clip clip, Arm arm, HandShape shape) => clip.Set(arm, Arm.HandProperty, (0, shape));

    /// <summary>Moves a foot from where it stands.</summary>
    public static Clip Foot(this Clip clip, Leg leg, params ReadOnlySpan<Key<Vector2>> places) => clip.Set(leg, Leg.PlaceProperty, places);

    /// <summary>Turns a foot; more degrees lift the toes.</summary>
    public static Clip FootTilt(this Clip clip, Leg leg, params ReadOnlySpan<Key<float>> tilts) => clip.Set(leg, Leg.TiltProperty, tilts);
}
