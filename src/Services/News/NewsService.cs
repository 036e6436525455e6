using System.Collections;

namespace Vostrel.Services.News;

public class NewsService : Component, IInitializeableService
{
    public bool IsInitialized { get; private set; }

    public int Priority => (int)GameInitializingPriorities.NormalInitialization;

    public IEnumerator Initialize()
    {
        IsInitialized = true;
        yield break;
    }
}
