namespace Vostrel.Services.Savegame;

public sealed class UserDataHandler
{
    public string? SgId { get; set; }

    public string? PaymentId { get; set; }

    /// <summary>The player tells it to the support, who find the account by it.</summary>
    public string? SupportKey { get; set; }
}
