using System.Collections;

namespace Vostrel.Services;

/// <summary>Registered by hand, it holds every initialisation pass for a while, to look at the loading screen.</summary>
public sealed class InitializationDelayService : Component, IInitializeableService
{
    public float Delay { get; set; } = 2;

    public bool IsInitialized => false;

    public float Progress => 1;

    public string InitializeMessage => "Delay";

    public int Priority => 12000;

    public IEnumerator Initialize()
    {
        yield return Wait.Seconds(Delay);
    }
}
