namespace Vostrel.Engine.Logging;

/// <summary>The numbers go into crash reports and stay as they are.</summary>
public enum LogKind
{
    Error = 0,
    Assert = 1,
    Warning = 2,
    Info = 3,
    Exception = 4,
}
