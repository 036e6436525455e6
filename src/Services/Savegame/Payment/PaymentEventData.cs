namespace Vostrel.Services.Savegame.Submodules.Payment;

/// <summary>A time in which payments bring more.</summary>
public sealed class PaymentEventData
{
    public long EndTimeStamp { get; set; }

    public string? MongoId { get; set; }

    public string? Identifier { get; set; }

    public string? ImagePath { get; set; }

    public long StartTimeStamp { get; set; }
}
