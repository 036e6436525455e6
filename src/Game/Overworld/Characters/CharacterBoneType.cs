namespace Pelorin.Overworld;

/// <summary>Where things can be fixed to a character.</summary>
public enum CharacterBoneType
{
    LeftHand,
    RightHand,
    Head,
    BetweenFeet,
    Hips,
    Chest,
    MouthLeft,
    MouthRight,
}
