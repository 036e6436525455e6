namespace Vostrel.Engine.Animations;

/// <summary>What the game has told a machine.</summary>
internal sealed class Signals
{
    private readonly HashSet<string> triggers = [];
    private readonly Dictionary<string, int> values = [];

    /// <summary>Whether anything was set since this was last cleared.</summary>
    public bool HaveChanged { get; set; } = true;

    public void Set(string trigger) => HaveChanged |= triggers.Add(trigger);

    public void Reset(string trigger) => triggers.Remove(trigger);

    public void ResetTriggers() => triggers.Clear();

    public void Set(string name, int value)
    {
        values[name] = value;
        HaveChanged = true;
    }

    public bool Open(in Transition way) =>
        way.Test?.Invoke(values.GetValueOrDefault(way.Signal)) ?? triggers.Contains(way.Signal);
}
