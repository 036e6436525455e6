namespace Vostrel.Services.Savegame.Internal;

/// <summary>Who the player is to the savegame server.</summary>
/// <param name="SupportKey">The player tells it to the support, who find the account by it.</param>
/// <param name="SignKey">Secret: whoever has it can act for the player.</param>
/// <param name="PaymentId">The player's number at the payment server.</param>
public sealed record UserData(string? Sgid, string? SupportKey, string? SignKey, string? PaymentId, string? DeviceId)
{
    // Never the keys: texts of this kind end up in logs.
    public override string ToString() => $"player {Sgid}";
}
