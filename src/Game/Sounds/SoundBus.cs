namespace Pelorin.Audio;

/// <summary>The groups that sounds are played in; each has a mixer bus of the same name.</summary>
public enum SoundBus
{
    BGM = 0,
    SFX = 1,
    Cutscenes = 2,
    Blocker = 3,
    Powerups = 4,
    Puzzle = 5,
    UI = 6,
    MoneyCount = 7,
}
