namespace Vostrel.Services.PlayerStats;

/// <summary>What the player did it to. The numbers are saved.</summary>
public enum StatTarget : byte
{
    Anything = 0,
    Level = 1,
    Cutscene = 2,
    StoryChallenge = 3,
    AnimalTreatment = 4,
    Seasonpass = 5,
    PushNotification = 6,
    PiggyBank = 7,
}
