namespace Vostrel.Engine.Animations;

/// <summary>What the game has told a machine.</summary>
internal sealed class Signals
{
    private readonly HashSet<string> triggers = [];

    /// <summary>Whether anything was set since this was last cleared.</summary>
    public bool HaveChanged { get; set; } = true;

    public void Set(string trigger) => HaveChanged |= triggers.Add(trigger);

    public bool IsSet(string trigger) => triggers.Contains(trigger);

    /// <summary>Whether it was set. From now on it isn't.</summary>
    public bool Take(string trigger) => triggers.Remove(trigger);

    public void ResetTriggers() => triggers.Clear();
}
