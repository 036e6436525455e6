/*
 * Lets simulators catch up with the time since a time stamp, as a coroutine that does one chunk
 * per round and yields in between. Each simulator gets Begin once, then ticks from DoSimulation
 * until the time is used up or nobody needs more, and End once, even if no round was run. Only
 * after a pause does it move the loading screen's progress and hide the screen at the end.
 */
using System.Collections;
using System.Diagnostics;

namespace Vostrel.Services.OfflineTimeSimulation;

public sealed partial class OfflineTimeSimulationService
{
    private const double ShortestRest = 0.001f;

    /// <param name="simulators">Who has to catch up.</param>
    /// <param name="timeStamp">With all that has happened since.</param>
    /// <param name="minTime">Seconds that it takes at least, so that no screen flickers.</param>
    /// <param name="isSpecialSimulation">After a pause, and not at the start.</param>
    private IEnumerator RunOfflineSimulation(
        List<IOfflineTimeSimulator> simulators, DateTime timeStamp, float minTime, bool isSpecialSimulation)
    {
        // Time beyond the limit is dropped: with a limit of 3600, an absence of 5000 seconds
        // counts as 3600, and End hears nothing of the other 1400.
        var timeLeft = Math.Min((Now - timeStamp).TotalSeconds, SimulationLimit);
        var totalTime = timeLeft;
        var names = string.Join(", ", simulators.Select(simulator => simulator.GetType().Name));
        ServiceLogger.Log(this, $"Starting offline simulation for {names}. This location was last visited {timeLeft} seconds ago.");
        var start = Stopwatch.GetTimestamp();
        simulators.ForEach(simulator => simulator.OnOfflineSimulationBegin(timeStamp, isSpecialSimulation));
        var iterations = 0;
        while (timeLeft > SimulationPlan.Nothing)
        {
            var chunk = SimulationPlan.Next(timeLeft, iterations++, MinSimulationStepLength, SimulationStepsPerIteration);
            timeLeft -= chunk.Seconds;
            DoSimulation(simulators, chunk.Steps, chunk.StepSeconds);
            // Each is asked, also when another has said yes.
            if (simulators.Count(simulator => simulator.RequireFurtherSimulation()) == 0)
            {
                ServiceLogger.Log(this, $"Offline simulation aborted after {iterations} iterations since nothing is left to be simulated.");
                break;
            }

            // With 25 of 100 seconds left this is 0.75.
            ShowProgress(1 - (float)(timeLeft / totalTime), isSpecialSimulation);
            yield return null;
        }

        foreach (var simulator in simulators)
        {
            simulator.SimulationComplete = true;
            // Gets what an early stop left over, say 40 seconds, and 0.001 when the time was used
            // up.
            simulator.OnOfflineSimulationEnd((float)Math.Max(timeLeft, ShortestRest));
        }

        var seconds = Stopwatch.GetElapsedTime(start).TotalSeconds;
        ServiceLogger.Log(this, $"Simulation finished for {iterations} iterations after {seconds} seconds.");
        if (minTime > seconds)
        {
            // A run of 0.5 seconds with a minimum of 2 waits another 1.5.
            yield return Wait.Seconds(minTime - (float)seconds);
        }

        if (isSpecialSimulation)
        {
            Loading.HideLoadingScreen();
        }
    }

    private static void DoSimulation(List<IOfflineTimeSimulator> simulators, int steps, float stepLength)
    {
        var patient = simulators.FindAll(simulator => !simulator.UseBigTimeChunks);
        for (var step = 0; step < steps; step++)
        {
            // Each phase is finished by the whole group before the next begins, so no simulator
            // ticks before the others are prepared.
            patient.ForEach(simulator => simulator.OnPreOfflineSimulationTick());
            patient.ForEach(simulator => simulator.OnOfflineSimulationTick(stepLength));
            patient.ForEach(simulator => simulator.OnPostOfflineSimulationTick());
        }

        foreach (var simulator in simulators.Where(simulator => simulator.UseBigTimeChunks))
        {
            simulator.OnPreOfflineSimulationTick();
            // One tick covers the chunk: 10 steps of 0.5 seconds become 5 seconds, after the
            // patient ones have done their ten.
            simulator.OnOfflineSimulationTick(steps * stepLength);
            simulator.OnPostOfflineSimulationTick();
        }
    }

    private void ShowProgress(float progress, bool isSpecialSimulation)
    {
        Progress = progress;
        if (isSpecialSimulation)
        {
            Loading.CurrentLoadingScreen?.Progress = progress;
        }
    }
}
