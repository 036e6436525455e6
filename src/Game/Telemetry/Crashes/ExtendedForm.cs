/*
 * Carries the additional fields of an exception report, which ExtendedExceptionModule copies in
 * when it creates the form; init keeps them fixed afterwards.
 */
namespace Vostrel.Services.Exceptions;

/// <inheritdoc/>
internal sealed class ExtendedForm(GraylogSettings settings) : GraylogForm(settings)
{
    public string ServerType { get; init; } = "";

    public string PaymentId { get; init; } = "";

    /// <summary>The server spells it so.</summary>
    public string SupporKey { get; init; } = "";

    public uint SessionId { get; init; }

    public string Context { get; init; } = "";
}
