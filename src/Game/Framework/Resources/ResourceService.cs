/*
 * Has nothing to prepare: Initialize is an iterator, so IsInitialized turns true when it is first
 * advanced, not when called.
 */
using System.Collections;

namespace Vostrel.Services.ResourceManagement;

public sealed class ResourceService : Component, IInitializeableService
{
    public bool IsInitialized { get; private set; }

    public int Priority => (int)GameInitializingPriorities.PreInitialization;

    public IEnumerator Initialize()
    {
        IsInitialized = true;
        yield break;
    }
}
