using System.Diagnostics;
using Pelorin.BubbleMinigame;
using Pelorin.BubbleMinigame.Rules;
using Pelorin.Tests.Framework;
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
    private const int Width = 720;
    private const int Height = 1280;
    private const int RestingFrames = 200;
    private const int BurstingFrames = 180;
    private const int GarbageFrames = 100;
    private const double HighestRatio = 1.5;

    private static GameService Level => ServiceManager.GetService<GameService>();

    public static void Run()
    {
        var host = new HeadlessHost();
        using var target = new RasterTarget(Width, Height);
        host.Runtime.Screen.Resize(Width, Height);
        Begin(host);
        Measure(host, target, "at rest", RestingFrames);
        CountGarbage(host, target);

        var bangs = ServiceManager.GetService<BubbleService>().Bubbles.Values.Where(bubble => bubble.Type == BubbleType.ColorBang).ToArray();
        Level.Combine(bangs[0], bangs[1]);
        while (!Level.Playback.IsWaitingFor(BoardStage.ColorWave) || Level.Playback.IsWaitingFor(BoardEventKind.PowerupTriggered))
        {
            host.Step();
        }

        host.Step(60);
        Measure(host, target, "largest burst", BurstingFrames);
    }

    private static void Begin(HeadlessHost host)
    {
        Console.SetOut(TextWriter.Null);
        GivenConsent.On(host.Runtime.Platform);
        PelorinGame.Start(host.Runtime);
        StepUntil(ServiceManager.HasService<PlayerAccountService>);
        ServiceManager.GetService<PlayerAccountService>().SetFirstVideoPlayed(true);
        CustomLevel.Current.Record = FullBoard();
        CustomLevel.Current.Objectives = [new(ObjectiveType.Highscore, "1000000")];
        CustomLevel.Current.Seed = 1;
        StepUntil(() => ServiceManager.HasService<GameService>() && Level.IsAtRest);
        host.Step(60);
        Console.SetOut(new StreamWriter(Console.OpenStandardOutput()) { AutoFlush = true });

        void StepUntil(Func<bool> condition)
        {
            while (!condition())
            {
                host.Step();
            }
        }
    }

    private static void Measure(HeadlessHost host, RenderTarget target, string moment, int frames)
    {
        var updates = new List<double>();
        var (drawing, bare, sprites) = (0.0, 0.0, 0);
        var loop = new BareLevelLoop(host.Runtime, target);
        for (var i = 0; i < frames; i++)
        {
            host.Runtime.Renderer.Target = null;
            updates.Add(Time(() => host.Step()));
            host.Runtime.Renderer.Target = target;
            drawing += Time(() => host.Step(1, frameSeconds: 0));
            loop.Collect();
            bare += Time(loop.Draw);
            sprites = Math.Max(sprites, loop.Count);
        }

        updates.Sort();
        var ratio = drawing / bare;
        Console.WriteLine(
            $"{moment,-14} update {updates[frames / 2]:0.00} ms, at worst {updates[^1]:0.00} ms; up to {sprites} sprites in " +
            $"{drawing / frames:0.00} ms, bare loop {bare / frames:0.00} ms: {ratio:0.00} times ({(ratio <= HighestRatio ? "good" : "TOO MUCH")})");
    }

    private static void CountGarbage(HeadlessHost host, RenderTarget target)
    {
        host.Runtime.Renderer.Target = target;
        host.Step(10);
        var framesWithGarbage = 0;
        for (var i = 0; i < GarbageFrames; i++)
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            host.Step();
            framesWithGarbage += GC.GetAllocatedBytesForCurrentThread() > before ? 1 : 0;
        }

        // Now and then the dog blinks.
        Console.WriteLine($"garbage in {framesWithGarbage} of {GarbageFrames} frames at rest ({(framesWithGarbage <= 3 ? "good" : "TOO MANY")})");
    }

    private static double Time(Action work)
    {
        var start = Stopwatch.GetTimestamp();
        work();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }

    private static LevelRecord FullBoard()
    {
        var columns = Enumerable.Range(0, 9).Select(static column =>
        {
            var cells = column % 2 == 0 ? 11 : 10;
            var pieces = Enumerable.Repeat(new BubbleTypeWithColor(BubbleColor.Random, BubbleType.Normal), cells).ToArray();
            if (column == 4)
            {
                pieces[5] = pieces[6] = new(BubbleColor.Pink, BubbleType.ColorBang);
            }

            return new ColumnDataStruct(column, [new() { Column = column, MaxSpawns = cells, StartSpawns = pieces }]);
        });
        return new()
        {
            Id = 1,
            Columns = [.. columns],
            AllowedBubbleColors = [.. Enumerable.Range(0, 5).Select(color => new BubbleColorTurn(BubbleColor.Pink + color, 0))],
            AllowedPowerups = [new(BubbleType.ColorBang, true)],
        };
    }
}
