/*
 * Checks when AddressableAssetCacheService downloads bundles, how it tries again and when it waits
 * for the player. A Bundles object takes the place of the real source, writes down each download
 * and fails as often as it is told. The services must have been started before it can be put in.
 */
namespace Pelorin.Tests.Config;

public sealed class AssetDownloadTests
{
    [Fact]
    public void AChapterIsFetchedWithAllBeforeItAndTriedAgain()
    {
        using var machine = new Machine();
        machine.StartServices();
        var service = ServiceManager.GetService<AddressableAssetCacheService>();
        var bundles = new Bundles(failures: 2);
        service.Bundles = bundles;

        var waiting = service.Run(service.CacheChapterAssetBundles(2));
        machine.StepSeconds(0.2);
        Assert.True(waiting.IsCompleted);
        // Two failures and one success make three equal entries.
        Assert.Equal(["Chapter0, Chapter1, Chapter2", "Chapter0, Chapter1, Chapter2", "Chapter0, Chapter1, Chapter2"], bundles.Downloads);

        // Chapter 0 came with chapter 2 and now measures 0 bytes, so the count stays at 3.
        service.Run(service.CacheChapterAssetBundles(0));
        machine.StepSeconds(0.2);
        Assert.Equal(3, bundles.Downloads.Count);
    }

    [Fact]
    public void ALargeDownloadWaitsForThePlayerHoweverThePopupIsClosed()
    {
        using var machine = new Machine();
        machine.StartServices();
        machine.Runtime.Platform.Network.Override = Reachability.LocalNetwork;
        var service = ServiceManager.GetService<AddressableAssetCacheService>();
        var bundles = new Bundles(failures: 0);
        service.Bundles = bundles;

        var waiting = service.Run(service.DownloadBundles([["rooms"]], showPopups: true));
        machine.StepSeconds(1);
        Assert.Empty(bundles.Downloads);

        // Closing the popup, and not choosing an answer in it, is enough to let the download
        // begin.
        ServiceManager.GetService<PLPopupService>().Get<ErrorTextPopup>()!.OnClickClose();
        machine.StepSeconds(1);
        Assert.True(waiting.IsCompleted);
        Assert.Equal(["rooms"], bundles.Downloads);
    }

    private sealed class Bundles(int failures) : IAssetBundles
    {
        private int left = failures;

        public List<string> Downloads { get; } = [];

        public BundleWork Measure(IReadOnlyCollection<string> labels) => new() { IsFinished = true, Bytes = left < 0 ? 0 : 5_000_000 };

        public BundleWork Download(IReadOnlyCollection<string> labels)
        {
            Downloads.Add(string.Join(", ", labels));
            // With 2 failures, left goes 2, 1, 0 and then -1 on the success. Below zero means that
            // all is there, and Measure reports nothing more to fetch.
            return new() { IsFinished = true, HasFailed = left-- > 0 };
        }
    }
}
