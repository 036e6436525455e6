/*
 * Tests how time that passed during a pause is made up for. The first test calls the planner by
 * itself and adds up its chunks until no time is left. The second pauses a running game, moves its
 * clock ahead and counts the ticks that two registered simulators receive, one with ordinary steps
 * and one with big ones.
 */
using static Vostrel.Services.OfflineTimeSimulation.SimulationPlan;

namespace Pelorin.Tests.Framework;

public sealed class OfflineTimeTests
{
    /// <summary>
    /// Of 905 seconds the first chunk takes 90 steps of 10, and the second covers the other 5 in
    /// one step. In the week's last chunk, 940 spare seconds are spread over seven steps of 1280.
    /// 0.05 seconds already count as nothing, so no chunk is planned.
    /// </summary>
    [Theory]
    [InlineData(604_800, 29, 1280 + 940 / 7f)]
    [InlineData(905, 2, 5)]
    [InlineData(100, 1, 10)]
    [InlineData(4, 1, 4)]
    [InlineData(0.05, 0, 0)]
    public void StepsCoverAllOfTheTimeAndGrowWithIt(double seconds, int iterations, float lastStep)
    {
        var (left, count, last) = (seconds, 0, default(SimulationChunk));
        while (left > Nothing)
        {
            // The planner gets the number of chunks already done, starting at 0, and after the
            // loop the same counter holds their total.
            last = Next(left, count++, shortestStep: 10, stepsAtOnce: 90);
            left -= last.Seconds;
            Assert.Equal(last.Seconds, last.Steps * last.StepSeconds, tolerance: 0.5);
        }

        Assert.Equal((iterations, lastStep), (count, last.StepSeconds));
    }

    [Fact]
    public void AfterAPauseEverythingCatchesUpWithIt()
    {
        using var machine = new Machine();
        var clock = new MovedClock();
        // Must be set before Start, which uses it to prepare the platform.
        machine.Prepare = platform => platform.Device.Clock = clock;
        machine.Start();
        machine.StepUntil(() => ServiceManager.GetService<LoadingService>().EveryThingInitialized);
        var garden = new Garden();
        var pond = new Pond();
        ServiceManager.Register(garden);
        ServiceManager.Register(pond);

        Pause(TimeSpan.FromSeconds(2));
        // Two seconds are too short to be simulated.
        Assert.Equal(0, garden.Ticks);
        Pause(TimeSpan.FromHours(1));
        Assert.Equal(3600, garden.Grown, tolerance: 2);
        Assert.Equal(3600, pond.Grown, tolerance: 2);
        // Both grew by the same hour, but big chunks reach it in fewer ticks.
        Assert.True(pond.Ticks < garden.Ticks && garden.SimulationComplete);

        void Pause(TimeSpan length)
        {
            machine.Runtime.SetPaused(true);
            // The clock moves only after a frame in the paused state, and the simulation then gets
            // two seconds to finish.
            machine.Host.Step();
            clock.Moved += length;
            machine.Runtime.SetPaused(false);
            machine.StepSeconds(2);
        }
    }

    private sealed class MovedClock : TimeProvider
    {
        public TimeSpan Moved { get; set; }

        public override DateTimeOffset GetUtcNow() => TestClock.Shared.GetUtcNow() + Moved;
    }

    private sealed class Pond : Garden
    {
        public override bool UseBigTimeChunks => true;
    }

    private class Garden : IOfflineTimeSimulator, IService
    {
        public int Ticks { get; private set; }

        public double Grown { get; private set; }

        public bool SimulationComplete { get; set; }

        public virtual bool UseBigTimeChunks => false;

        public void OnOfflineSimulationBegin(DateTime startTime, bool isSpecialGlobalSimulation)
        {
        }

        public void OnPreOfflineSimulationTick()
        {
        }

        public void OnOfflineSimulationTick(float dt) => (Ticks, Grown) = (Ticks + 1, Grown + dt);

        public void OnPostOfflineSimulationTick()
        {
        }

        public void OnOfflineSimulationEnd(float remainingTime)
        {
        }

        /// <summary>
        /// Never asks to stop early, so the whole time has to arrive in ticks.
        /// </summary>
        public bool RequireFurtherSimulation() => true;
    }
}
