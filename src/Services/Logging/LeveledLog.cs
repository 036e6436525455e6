using Vostrel.Engine.Logging;

namespace Vostrel.Services;

/// <summary>Writes the lines that its level lets through.</summary>
internal class LeveledLog
{
    /// <summary>3 writes everything, 2 warnings and errors, 1 errors, 0 nothing.</summary>
    public int Level { get; set; } = 3;

    public void Write(LogKind kind, string line)
    {
        var (neededLevel, write) = kind switch
        {
            LogKind.Info => (3, (Action<string>)Log.Info),
            LogKind.Warning => (2, Log.Warning),
            LogKind.Error => (1, Log.Error),
            _ => throw new ArgumentOutOfRangeException(nameof(kind)),
        };

        if (Level >= neededLevel)
        {
            write(line);
        }
    }
}
