/*
 * Stands in for a service and adds a line to a shared list at each call of its life cycle. Several
 * recorders can write to the same list, which then shows the order of calls across services. Tests
 * hook in their own actions, which run after the note of the same call.
 */
using System.Collections;

namespace Pelorin.Tests.Framework;

/// <summary>Writes down everything that a service hears, between the notes of others.</summary>
internal sealed class Recorder(string name, List<string> notes, int priority = 0) : IInitializeableService
{
    public Action? SceneChanged { get; init; }

    public Action? EverythingInitialized { get; init; }

    public bool IsInitialized { get; private set; }

    public int Priority => priority;

    /// <summary>What it does when it is initialised.</summary>
    public Func<IEnumerator?>? Work { get; init; }

    public void OnRegister() => Note("registered");

    public void OnUnRegister() => Note("unregistered");

    public void OnAllRegistered() => Note("all registered");

    public void OnBeforeSceneChanged() => Note("before change");

    public void OnAfterSceneChanged()
    {
        Note("after change");
        SceneChanged?.Invoke();
    }

    public void OnSceneReady() => Note("scene ready");

    /// <summary>
    /// As an iterator it notes nothing until it is first advanced, and it counts as initialised
    /// only once the caller resumes it after yielding the result of Work.
    /// </summary>
    public IEnumerator Initialize()
    {
        Note("initialized");
        yield return Work?.Invoke();
        IsInitialized = true;
    }

    public void OnEverythingInitialized()
    {
        Note("everything initialized");
        EverythingInitialized?.Invoke();
    }

    /// <summary>
    /// Without a name the note stands alone: "registered" instead of "shop registered".
    /// </summary>
    private void Note(string what) => notes.Add(name.Length == 0 ? what : $"{name} {what}");
}
