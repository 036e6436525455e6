namespace Vostrel.Services.Exceptions;

public sealed class ExtendedExceptionModule : Component, IModule
{
    public string PaymentId { get; set; } = "";

    public string SupporKey { get; set; } = "";

    public uint SessionId { get; set; }

    /// <summary>What the player is doing: the scene, and the level there.</summary>
    public string Context { get; set; } = "";

    public void UseGraylog(GraylogSettings settings)
    {
    }
}
