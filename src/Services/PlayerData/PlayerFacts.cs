namespace Vostrel.Services;

public readonly record struct UserId(string? Id) : IPlayerData;

/// <summary>Under which the support finds the player.</summary>
public readonly record struct SupportId(string? Id) : IPlayerData;

/// <summary>Who the player is to the payment server.</summary>
public readonly record struct PaymentId(string? Id) : IPlayerData;

public record struct PlayerLevel : IPlayerData
{
    public int Value { get; set; }
}

public readonly record struct UserRole(int Id) : IPlayerData
{
    public static readonly UserRole Live = new(0);
    public static readonly UserRole Test = new(1);
    public static readonly UserRole Editor = new(2);
}
