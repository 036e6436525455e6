namespace Vostrel.Engine.Application;

/// <summary>What the program calls itself, towards the player, the system and servers.</summary>
public sealed record ProgramInfo(string Name, string Identifier, string Version)
{
    public static string EngineVersion { get; } = typeof(ProgramInfo).Assembly.GetName().Version?.ToString(3) ?? "";
}
