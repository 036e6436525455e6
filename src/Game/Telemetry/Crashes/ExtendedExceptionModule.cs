namespace Vostrel.Services.Exceptions;

/// <summary>Also says who plays, and what they were doing.</summary>
public sealed class ExtendedExceptionModule : ExceptionHandlerModule
{
    public string PaymentId { get; set; } = "";

    public string SupporKey { get; set; } = "";

    public uint SessionId { get; set; }

    /// <summary>What the player is doing: the scene, and the level there.</summary>
    public string Context { get; set; } = "";

    protected override GraylogForm GetGraylogForm(GraylogSettings known) => new ExtendedForm(known)
    {
        ServerType = Bootstrap.DevMode ? "Dev" : "Live",
        PaymentId = PaymentId,
        SupporKey = SupporKey,
        SessionId = SessionId,
        Context = Context,
    };
}
