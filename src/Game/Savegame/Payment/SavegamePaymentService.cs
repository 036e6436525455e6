/*
 * A component with no start-up work: IsInitialized turns true once the caller steps the
 * enumerator, not at the call of Initialize.
 */
using System.Collections;

namespace Vostrel.Services.Savegame.Submodules.Payment;

public sealed class SavegamePaymentService : Component, IInitializeableService
{
    public bool IsInitialized { get; private set; }

    public int Priority => (int)GameInitializingPriorities.SavegameOther;

    public IEnumerator Initialize()
    {
        IsInitialized = true;
        yield break;
    }
}
