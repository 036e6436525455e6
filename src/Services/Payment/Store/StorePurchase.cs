namespace Vostrel.Modules.Payment;

/// <summary>Something that was paid for and is not confirmed yet. From a damaged record texts may be missing.</summary>
public sealed record StorePurchase(string? ProductId, string? TransactionId);
