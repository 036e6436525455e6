/*
 * Plays through two starts of the game on one temporary data folder. The first start fills an
 * account and times 200 saves; after it has quit, the second loads that savegame and yields the
 * start-up time of the savegame's services. Start builds the host and sums those times, Fill makes
 * the account large, and MeasureSave times one save. Console output is muted throughout, so
 * results go to the writer kept from before.
 */
using System.Diagnostics;
using Pelorin.BubbleMinigame.Rules;
using Pelorin.Manager;
using Pelorin.Overworld;
using Pelorin.Players;
using Vostrel.Engine.Application;
using Vostrel.Engine.Assets;
using Vostrel.Engine.Hosts;
using Vostrel.Engine.Storage;
using Vostrel.Engine.Web;
using Vostrel.Services;
using Vostrel.Services.Savegame.Submodules.SaveLoad;

namespace Pelorin.Benchmarks;

/// <summary>What a save costs the frame that it falls into, and how long the savegame holds up the start.</summary>
internal static class SavingBenchmark
{
    private const int Saves = 200;

    /// <summary>
    /// Compared with the type names of the services, so a renamed service would drop out of the sum
    /// without an error.
    /// </summary>
    private static readonly string[] ServicesMeasured =
    [
        "SavegameService", "SaveLoadService", "SavegameNotificationService", "SavegamePaymentService", "SerializationService",
        "PlayerAccountService",
    ];

    public static void Run()
    {
        var folder = Directory.CreateTempSubdirectory("pelorin-saving-").FullName;
        var output = Console.Out;
        Console.SetOut(TextWriter.Null);
        try
        {
            // The time of this start is thrown away, because the folder is still empty and there
            // is no savegame to load.
            var host = Start(folder, out _);
            Fill(ServiceManager.GetService<PlayerAccountService>());
            var saves = Enumerable.Range(0, Saves).Select(_ => MeasureSave(host)).Order().ToList();
            host.Runtime.Quit();
            // One more step after Quit lets the first game act on it before the second opens the
            // same folder.
            host.Step();
            Start(folder, out var startUp);
            // The times are sorted, so index 100 of 200 is the median and the last one the
            // slowest.
            output.WriteLine($"a save of a full account, {new FileInfo(Path.Combine(folder, "offlineData.wtf")).Length} bytes: "
                + $"{saves[Saves / 2]:0.00} ms, the slowest {saves[^1]:0.00} ms (should be under 1 ms)");
            output.WriteLine($"start of the savegame's services: {startUp:0} ms (should be under 300 ms)");
        }
        finally
        {
            // Runs after a failure too, so the console speaks again and no folder is left behind.
            Console.SetOut(output);
            Directory.Delete(folder, recursive: true);
        }
    }

    private static double MeasureSave(HeadlessHost host)
    {
        var account = ServiceManager.GetService<PlayerAccountService>();
        // A coin more each time means that every save has a change to write.
        account.IncreasePlayerCoins(1);
        var start = Stopwatch.GetTimestamp();
        account.Save();
        var milliseconds = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        // Three frames pass after the clock has stopped, so that work which the save leaves for
        // later falls outside its time and doesn't pile up into the next.
        host.Step(3);
        return milliseconds;
    }

    private static HeadlessHost Start(string folder, out double milliseconds)
    {
        // The platform gets the given folder for its data, a transport that is none and a browser
        // that does nothing, so the figures don't depend on a network.
        var host = new HeadlessHost(new Platform(
            PelorinGame.Program, new DataFolder(folder), ContentFolder.BesideProgram(), new NoTransport(), new Browser(_ => { })));
        GivenConsent.On(host.Runtime.Platform);
        PelorinGame.Start(host.Runtime);
        host.StepUntil(ServiceManager.HasService<LoadingService>);
        var sum = 0.0;
        var last = Stopwatch.GetTimestamp();
        ServiceManager.GetService<LoadingService>().EventServiceInitialized += service =>
        {
            // Time since the previous event is charged to the service that reports now. The mark
            // moves on for unlisted services too, or their time would fall to the next listed one:
            // events at 10 ms (unlisted), 40 ms (listed) and 45 ms (unlisted) add 30 ms.
            sum += ServicesMeasured.Contains(service.GetType().Name) ? Stopwatch.GetElapsedTime(last).TotalMilliseconds : 0;
            last = Stopwatch.GetTimestamp();
        };
        // The sum is complete only when loading is over, which shows in an active scene that has a
        // name other than Loading.
        host.StepUntil(() => host.Runtime.Scenes.Active.Name is not ("" or "Loading"));
        milliseconds = sum;
        return host;
    }

    /// <summary>A player at the end of the game.</summary>
    private static void Fill(PlayerAccountService account)
    {
        account.SetFinishedLevels(Enumerable.Range(1, 500).ToList());
        account.SetFinishedCutscenes(Enumerable.Range(0, 300).ToList());
        account.SetRewardedTasks(Enumerable.Range(0, 60).ToList());
        account.SetFinishedLevelsReservedPool(100000);
        account.SetStartedCutscene(-1);
        account.SetAllPLAssetsData(Enumerable.Range(0, 400)
            .Select(i => new PLAssetData { Name = $"LivingRoom_Furniture_{i}", State = PLAssetState.Variant, Variant = i % 4 }).ToList(), false);
        account.SetPLAssetUserPurchases(Enumerable.Range(0, 50).Select(i => new PLAssetUserPurchase(i, 2, TestClock.UtcNow)).ToList());
        account.SetDailyLoginDates(Enumerable.Range(0, 30).Select(i => TestClock.UtcNow.AddDays(-i)).ToList());
        account.SetOfferedBoosterOffers([BoosterType.Hammer, BoosterType.ColorBang, BoosterType.CrystalBall]);
        account.SetAnimalTreatmentProgress(account.GetStandardAnimalTreatmentProgress() with { AnimalTreatmentId = 3 });
        // One activation for each kind of buff, so that the account holds them all.
        foreach (var buff in Enum.GetValues<BuffType>())
        {
            account.AddOrReplaceBuffActivation(new BuffActivation(buff, TestClock.UtcNow, 600));
        }

        var saved = ServiceManager.GetService<SaveLoadService>();
        for (var i = 0; i < 40; i++)
        {
            account.SetStorylineProgress(i, 2, i);
            // Forty writes go to ten keys, so each is overwritten three times and ten blobs of 200
            // numbers remain. The last one for state-3 comes from i = 33 and holds 3300 to 3499.
            saved.SetSaveData($"state-{i % 10}", BlobType.Blob, string.Join(';', Enumerable.Range(i * 100, 200)));
        }
    }
}
