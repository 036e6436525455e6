namespace Vostrel.Services.Exceptions;

/// <summary>One caught error.</summary>
public sealed class ExceptionMessage
{
    public string Type { get; set; } = "";

    public string Message { get; set; } = "";
}
