/*
 * Starts the game in a custom level and measures it at rest and during the burst of two combined
 * colour bangs, then prints times and the ratio to a bare loop. Begin must come first, since it
 * creates the services that the rest looks up. CountGarbage runs between the two measurements
 * because it needs the board at rest.
 */
using Pelorin.BubbleMinigame;
using Pelorin.BubbleMinigame.Rules;
using Pelorin.Players;
using Vostrel.Engine.Drawing;
using Vostrel.Engine.Hosts;
using Vostrel.Services;

namespace Pelorin.Benchmarks;

/// <summary>
/// What a level costs while it rests, and in its worst moment: two colour bangs take all pieces off a full board. Drawing
/// is compared to a bare loop with the same sprites.
/// </summary>
internal static class LevelBenchmark
{
    private const int RestingFrames = 200;
    private const int BurstingFrames = 180;
    private const int GarbageFrames = 100;
    private const double HighestRatio = 1.5;

    /// <summary>
    /// Looked up on each use, as the service doesn't exist until Begin has started the level.
    /// </summary>
    private static GameService Level => ServiceManager.GetService<GameService>();

    public static void Run()
    {
        var host = new HeadlessHost();
        using var target = new RasterTarget(Stage.Width, Stage.Height);
        host.Runtime.Screen.Resize(Stage.Width, Stage.Height);
        Begin(host);
        Measure(host, target, "at rest", RestingFrames);
        CountGarbage(host, target);

        var bangs = ServiceManager.GetService<BubbleService>().Bubbles.Values.Where(bubble => bubble.Type == BubbleType.ColorBang).ToArray();
        // Relies on the two colour bangs that BoardWithColorBangs puts on the board; with fewer
        // than two the index would throw.
        Level.Combine(bangs[0], bangs[1]);
        // Waits until the playback has got to the colour wave and has no triggered powerup left to
        // show. Another 60 frames then lead into the burst.
        host.StepUntil(() => Level.Playback.IsWaitingFor(BoardStage.ColorWave) && !Level.Playback.IsWaitingFor(BoardEventKind.PowerupTriggered));
        host.Step(60);
        Measure(host, target, "largest burst", BurstingFrames);
    }

    internal static void Begin(HeadlessHost host)
    {
        Console.SetOut(TextWriter.Null);
        GivenConsent.On(host.Runtime.Platform);
        PelorinGame.Start(host.Runtime);
        host.StepUntil(ServiceManager.HasService<PlayerAccountService>);
        ServiceManager.GetService<PlayerAccountService>().SetFirstVideoPlayed(true);
        // Record, objectives and seed are set before the steps that bring up the game service, so
        // that the level starts from them. The fixed seed gives the same board in each run.
        CustomLevel.Current.Record = BoardWithColorBangs();
        CustomLevel.Current.Objectives = [new(ObjectiveType.Highscore, "1000000")];
        CustomLevel.Current.Seed = 1;
        host.StepUntil(() => ServiceManager.HasService<GameService>() && Level.IsAtRest);
        host.Step(60);
        // Opens standard output anew after the muting. Without AutoFlush, lines could stay in the
        // writer's buffer when the program ends.
        Console.SetOut(new StreamWriter(Console.OpenStandardOutput()) { AutoFlush = true });
    }

    private static void Measure(HeadlessHost host, RenderTarget target, string moment, int frames)
    {
        var times = FrameTimes.Measure(host, target, frames);
        // Averages rather than medians, because the number of sprites changes during a burst and
        // each frame should weigh in.
        var (drawing, bare) = (times.Drawings.Average(), times.BareLoops.Average());
        var ratio = drawing / bare;
        Console.WriteLine(
            $"{moment,-14} update {FrameTimes.Median(times.Updates):0.00} ms, at worst {times.Updates.Max():0.00} ms; up to {times.Sprites.Max()} sprites in " +
            $"{drawing:0.00} ms, bare loop {bare:0.00} ms: {ratio:0.00} times ({(ratio <= HighestRatio ? "good" : "TOO MUCH")})");
    }

    private static void CountGarbage(HeadlessHost host, RenderTarget target)
    {
        host.Runtime.Renderer.Target = target;
        // Ten frames with the new target go by first, so that what is set up once isn't counted.
        host.Step(10);
        var framesWithGarbage = 0;
        for (var i = 0; i < GarbageFrames; i++)
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            host.Step();
            // Counts frames, not bytes: a frame that allocates 24 bytes weighs as much as one that
            // allocates 10,000.
            framesWithGarbage += GC.GetAllocatedBytesForCurrentThread() > before ? 1 : 0;
        }

        // Now and then the dog blinks.
        Console.WriteLine($"garbage in {framesWithGarbage} of {GarbageFrames} frames at rest ({(framesWithGarbage <= 3 ? "good" : "TOO MANY")})");
    }

    private static LevelRecord BoardWithColorBangs()
    {
        var level = FullBoard.Of(colors: 5, BubbleType.ColorBang) with { Id = 1 };
        var middle = level.Segments.Single(segment => segment.Column == 4).StartSpawns;
        // Column 4 is the middle one of nine and, being even, has 11 cells, so indexes 5 and 6 are
        // two neighbours near its centre. The record was just built by FullBoard, so changing its
        // list in place affects no other level.
        middle[5] = middle[6] = new(BubbleColor.Pink, BubbleType.ColorBang);
        return level;
    }
}
