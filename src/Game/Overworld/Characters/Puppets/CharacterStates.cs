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
    public const string Nod = "Nod";
    public const string ShakeHead = "ShakeHead";
    public const string Laugh = "Laugh";
    public const string Surprise = "Surprise";
    public const string PickUp = "PickUp";

    /// <summary>With whatever the right hand holds.</summary>
    public const string Hammer = "Hammer";

    /// <summary>Tilts what the right hand holds, such as a watering can.</summary>
    public const string Pour = "Pour";

    /// <summary>
    /// Holds the arms as if there was something before the chest. What is really fixed there is held without this, also on
    /// the way.
    /// </summary>
    public const string Carry = "Carry";

    /// <summary>Kneels and strokes an animal.</summary>
    public const string Pet = "Pet";

    /// <summary>Until something else begins.</summary>
    public const string Sit = "Sit";

    /// <summary>Until something else begins.</summary>
    public const string Sleep = "Sleep";

    /// <summary>Barks, meows or squeaks once.</summary>
    public const string Bark = "Bark";

    public const string Wag = "Wag";
    public const string Jump = "Jump";

    /// <summary>Sits down and cleans a paw.</summary>
    public const string Lick = "Lick";
}
