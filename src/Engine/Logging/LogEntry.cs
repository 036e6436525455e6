namespace Vostrel.Engine.Logging;

/// <summary>One line of the log. <see cref="Context"/> says where an exception was caught, <see cref="Stack"/> is empty for warnings and information.</summary>
public readonly record struct LogEntry(LogKind Kind, string Text, string Stack, string Context);
