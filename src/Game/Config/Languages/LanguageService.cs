/*
 * Has no languages to load: its start-up step ends at once and only marks the service as
 * initialised.
 */
using System.Collections;

namespace Vostrel.Services.Languages;

public sealed class LanguageService : Component, IInitializeableService
{
    public bool IsInitialized { get; private set; }

    public int Priority => (int)GameInitializingPriorities.LanguageService;

    public IEnumerator Initialize()
    {
        IsInitialized = true;
        yield break;
    }
}
