namespace Pelorin;

/// <summary>A level whose win is still being celebrated, with what the player has yet to get for it.</summary>
public readonly record struct WonLevel(int Id, SpecialLevelType Type, int Stars, int Coins)
{
    public static readonly WonLevel None = new(PlayerAccountService.NoLevel, SpecialLevelType.None, 0, 0);
}
