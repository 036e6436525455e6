/*
 * Records callbacks as text, so that a test can compare their order with a single expected string.
 * A Witness writes its name and the callback into the journal it was given, and EarlyWitness does
 * the same with a component order of -5, which makes ordering visible. Witnesses may share a
 * journal, and taking the text empties it, so each comparison covers only what came since the one
 * before.
 */
namespace Vostrel.Engine.Tests.Core;

/// <summary>Writes down which callbacks came, in their order.</summary>
internal sealed class Journal
{
    private readonly List<string> lines = [];

    public void Add(string line) => lines.Add(line);

    /// <summary>All lines since the last call, joined by blanks.</summary>
    public string Take()
    {
        var text = string.Join(' ', lines);
        lines.Clear();
        return text;
    }
}

internal class Witness(Journal journal, string name) : Component, IUpdating, ILateUpdating
{
    public Action? OnCreated { get; init; }

    public Action? OnActivated { get; init; }

    public Action? OnUpdate { get; init; }

    protected internal override void Created()
    {
        // The line is written before the action runs, so what the action causes, even an
        // exception, comes after it in the text.
        journal.Add($"{name}.created");
        OnCreated?.Invoke();
    }

    protected internal override void Activated()
    {
        journal.Add($"{name}.activated");
        OnActivated?.Invoke();
    }

    protected internal override void Started() => journal.Add($"{name}.started");

    protected internal override void Deactivated() => journal.Add($"{name}.deactivated");

    protected internal override void Destroyed() => journal.Add($"{name}.destroyed");

    protected internal override void Quitting() => journal.Add($"{name}.quitting");

    protected internal override void Paused(bool paused) => journal.Add(paused ? $"{name}.paused" : $"{name}.resumed");

    public void Update()
    {
        journal.Add($"{name}.update");
        OnUpdate?.Invoke();
    }

    public void LateUpdate() => journal.Add($"{name}.late");
}

[ComponentOrder(-5)]
internal sealed class EarlyWitness(Journal journal, string name) : Witness(journal, name);
