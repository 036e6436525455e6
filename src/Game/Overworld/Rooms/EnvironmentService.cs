using System.Collections;

namespace Pelorin.Overworld;

public sealed class EnvironmentService : Component, IService
{
    private EnvironmentType current = EnvironmentType.None;

    public EnvironmentType GetCurrentEnvironmentType() => current;

    /// <summary>Puts another room in place and tells everybody.</summary>
    public IEnumerator StartEnvironmentLoading(EnvironmentType next)
    {
        current = next;
        ServiceManager.OnAfterSceneChanged();
        ServiceManager.GetService<PelorinSceneService>().EndEnvironmentLoading();
        ServiceManager.GetService<PlayerAccountService>().SetLastEnvironment(next);
        yield break;
    }
}
