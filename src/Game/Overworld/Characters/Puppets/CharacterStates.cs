namespace Pelorin.Overworld;

/// <summary>
/// What characters can do: states of their animations, and triggers of the same names. People and animals each know some
/// of them. What comes to an end leads back to <see cref="Idle"/>.
/// </summary>
public static class CharacterStates
{
    /// <summary>Stands and breathes. "Idle2" and higher are what somebody does now and then.</summary>
    public const string Idle = "Idle1";

    public const string Walk = "Walk";
    public const string Run = "Run";

    /// <summary>Talks and moves the hands, until something else begins.</summary>
    public const string Talk = "Talk";

    public const string Wave = "Wave";
    public const string Cheer = "Cheer";
    public const string Sad = "Sad";
    public const string Think = "Think";
    public const string Point = "Point";
    public const string PickUp = "PickUp";

    /// <summary>Holds something before the chest with both arms, until something else begins.</summary>
    public const string Carry = "Carry";

    /// <summary>Kneels and strokes an animal.</summary>
    public const string Pet = "Pet";

    /// <summary>Until something else begins.</summary>
    public const string Sit = "Sit";

    /// <summary>Until something else begins.</summary>
    public const string Sleep = "Sleep";

    public const string Wag = "Wag";
    public const string Jump = "Jump";

    /// <summary>Sits down and cleans a paw.</summary>
    public const string Lick = "Lick";
}
