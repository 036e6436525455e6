/*
 * Steps a HeadlessHost frame by frame to see in which order LoadingService starts services, how it
 * moves the progress bar and what a failure does to the pass. The constructor registers the
 * service and hands it the screen that the tests read. Each test then registers Recorders, which
 * write into the shared notes, calls InitializeLocation and steps the host until the pass is over
 * or has had enough frames.
 */
using System.Collections;

namespace Pelorin.Tests.Framework;

public sealed class LoadingServiceTests
{
    /// <summary>
    /// Has to exist before the constructor registers anything, because services belong to the host
    /// that is current.
    /// </summary>
    private readonly HeadlessHost host = new();
    private readonly List<string> notes = [];
    private readonly Screen screen = new();
    private readonly LoadingService loading;

    public LoadingServiceTests()
    {
        loading = ServiceManager.Register<LoadingService>();
        loading.DefaultLoadingScreen = screen;
        loading.OnRegister();
    }

    [Fact]
    public void ServicesStartByPriorityAlsoWhenTheyCameLateInTheFrame()
    {
        // The three use different types because a second service under a type already taken would
        // be answered with the first one.
        ServiceManager.Register<IService>(new Recorder("last", notes, 5));
        ServiceManager.Register<IInitializeableService>(new Recorder("second", notes));
        loading.InitializeLocation(false);
        // Comes after the pass was asked for but before the first frame, and still starts first,
        // as the lowest number goes first.
        ServiceManager.Register(new Recorder("first", notes, int.MinValue));
        // Drops what was noted on registering, so that the list below begins with the first start.
        notes.Clear();
        var rates = new HashSet<int>();
        loading.EventEverythingInitialized += () => notes.Add("done");

        while (!loading.EveryThingInitialized)
        {
            host.Step();
            rates.Add(host.Runtime.TargetFrameRate);
        }

        Assert.Equal(
            [
                "first initialized", "second initialized", "last initialized",
                "first everything initialized", "second everything initialized", "last everything initialized", "done",
            ],
            notes);
        Assert.Equal([1000, loading.FpsTarget], rates);
    }

    [Fact]
    public void ASplitPassFillsHalfTheBarAndTheNextOneTheRest()
    {
        ServiceManager.Register(new Recorder("one", notes));
        loading.InitializeLocation(true);
        host.Step(10);
        Assert.Equal(0, screen.Lowest);
        Assert.Equal(0.5f, screen.Highest);

        // The screen keeps extremes, so Lowest must go back to the top to show where the second
        // pass begins. Highest can stay at 0.5, since it has yet to rise.
        screen.Lowest = 1;
        ServiceManager.Register<IService>(new Recorder("two", notes));
        loading.InitializeLocation(false);
        host.Step(10);
        Assert.Equal(0.5f, screen.Lowest);
        Assert.Equal(1, screen.Highest);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(3)]
    public void AFailureEndsThePassAndIsToldHoweverDeepItLies(int depth)
    {
        var failed = false;
        var faults = LoggedFaults.Collect();
        loading.EventInitializationFailed += () => failed = true;
        // With depth 0 the call itself throws, before there is anything to step through. With 1
        // the exception comes from a later step, and with 3 from the innermost of three nested
        // enumerators.
        ServiceManager.Register(new Recorder("broken", notes) { Work = () => Fail(depth) });
        ServiceManager.Register<IService>(new Recorder("behind", notes));

        loading.InitializeLocation(false);
        host.Step(30);

        Assert.True(failed);
        Assert.False(loading.EveryThingInitialized);
        Assert.DoesNotContain("behind initialized", notes);
        Assert.Contains(nameof(Recorder), Assert.Single(faults));

        static IEnumerator? Fail(int depth) => depth == 0 ? throw new InvalidOperationException("no") : FailLater(depth);

        static IEnumerator FailLater(int depth)
        {
            yield return null;
            yield return Fail(depth - 1);
        }
    }

    [Fact]
    public void WhoFailsOnceAllAreReadyHoldsUpNobody()
    {
        var faults = LoggedFaults.Collect();
        // Throws in the second round, when each service has already started; the fault is logged
        // but the pass still counts as complete.
        ServiceManager.Register(new Recorder("late", notes) { EverythingInitialized = () => throw new InvalidOperationException("no") });
        loading.InitializeLocation(false);
        host.Step(10);
        Assert.True(loading.EveryThingInitialized);
        Assert.Single(faults);
    }

    [Fact]
    public void AServiceMayAskAgainAndAgainUntilSomethingIsThere()
    {
        var isThere = false;
        ServiceManager.Register(new Recorder("patient", notes) { Work = AskAgain });
        loading.InitializeLocation(false);
        host.Step(10);
        Assert.False(loading.EveryThingInitialized);

        isThere = true;
        host.Step(10);
        Assert.True(loading.EveryThingInitialized);

        IEnumerator AskAgain()
        {
            while (!isThere)
            {
                // This enumerator is over at its first step. If the service went on at once after
                // such an empty one, the loop would never give the frame back and Step would not
                // return.
                yield return Enumerable.Empty<int>().GetEnumerator();
            }
        }
    }

    private sealed class Screen : ILoadingScreen
    {
        /// <summary>
        /// Starts at the top of the range, so that the first progress reported lowers it.
        /// </summary>
        public float Lowest { get; set; } = 1;

        public float Highest { get; private set; }

        public string Message
        {
            set
            {
            }
        }

        public float Progress
        {
            set => (Lowest, Highest) = (Math.Min(Lowest, value), Math.Max(Highest, value));
        }

        public string? LoadingScreenTip { get; set; }

        public void Show()
        {
        }

        public void Hide()
        {
        }

        public void InitLoca()
        {
        }
    }
}
