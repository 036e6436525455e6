namespace Vostrel.Services.Exceptions;

/// <summary>One caught error.</summary>
public sealed class ExceptionMessage
{
    public string Type { get; set; } = "";

    public string Message { get; set; } = "";

    public string StackTrace { get; set; } = "";

    /// <summary>0 for an error, 4 for an exception.</summary>
    public int LogType { get; set; }

    public string Timestamp { get; set; } = "";

    /// <summary>Somebody should look into it.</summary>
    public bool IsCritical { get; set; } = true;
}
