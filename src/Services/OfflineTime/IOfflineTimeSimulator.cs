namespace Vostrel.Services.OfflineTimeSimulation;

/// <summary>Something that goes on while the player is away, and has to catch up afterwards.</summary>
public interface IOfflineTimeSimulator
{
    bool SimulationComplete { get; set; }

    /// <summary>Takes long spans at once instead of step by step.</summary>
    bool UseBigTimeChunks { get; }

    /// <param name="startTime">From when on, in universal time.</param>
    /// <param name="isSpecialGlobalSimulation">After a pause, and not at the start.</param>
    void OnOfflineSimulationBegin(DateTime startTime, bool isSpecialGlobalSimulation);

    void OnPreOfflineSimulationTick();

    /// <param name="dt">Seconds to go on by.</param>
    void OnOfflineSimulationTick(float dt);

    void OnPostOfflineSimulationTick();

    /// <param name="remainingTime">Seconds that were left out.</param>
    void OnOfflineSimulationEnd(float remainingTime);

    /// <summary>There is still something to catch up with.</summary>
    bool RequireFurtherSimulation();
}
