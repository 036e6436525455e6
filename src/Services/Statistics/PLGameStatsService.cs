/*
 * Gives access to one LoggingHandler, which exists from construction on and so doesn't depend on
 * Initialize having run.
 */
using System.Collections;

namespace Vostrel.Services.GameStats;

public sealed class PLGameStatsService : Component, IInitializeableService
{
    public LoggingHandler LoggingHandler { get; } = new();

    public bool IsInitialized { get; private set; }

    public int Priority => -2048;

    public IEnumerator Initialize()
    {
        IsInitialized = true;
        yield break;
    }
}
