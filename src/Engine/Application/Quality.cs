namespace Vostrel.Engine.Application;

/// <summary>How much work the pictures may take, as steps that the player chooses from.</summary>
public sealed class Quality(params string[] levels)
{
    private int level;

    public event Action? Changed;

    public IReadOnlyList<string> Levels => levels;

    public string Name => levels[level];

    /// <summary>Place in <see cref="Levels"/>; a number beyond them means the nearest.</summary>
    public int Level
    {
        get => level;
        set
        {
            var chosen = Math.Clamp(value, 0, levels.Length - 1);
            if (chosen == level)
            {
                return;
            }

            level = chosen;
            Changed?.Invoke();
        }
    }
}
