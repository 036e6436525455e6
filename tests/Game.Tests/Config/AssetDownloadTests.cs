/*
 * Checks that fetching a chapter also fetches those before it, repeats after failures, and skips
 * what is already there. A scripted Bundles stands in for the real downloads and records each
 * request.
 */
using Assets.Scripts.AddressableAssets;
using Vostrel.Services;

namespace Pelorin.Tests.Config;

public sealed class AssetDownloadTests
{
    [Fact]
    public void AChapterIsFetchedWithAllBeforeItAndTriedAgain()
    {
        var host = new Machine().Start();
        var service = ServiceManager.GetService<AddressableAssetCacheService>();
        var bundles = new Bundles(failures: 2);
        service.Bundles = bundles;

        var waiting = service.Run(service.CacheChapterAssetBundles(2));
        host.Step(10);
        Assert.True(waiting.IsCompleted);
        // Two failures and one success make three equal requests.
        Assert.Equal(["Chapter0, Chapter1, Chapter2", "Chapter0, Chapter1, Chapter2", "Chapter0, Chapter1, Chapter2"], bundles.Downloads);

        service.Run(service.CacheChapterAssetBundles(0));
        host.Step(10);
        // Still three, since nothing is left to fetch.
        Assert.Equal(3, bundles.Downloads.Count);
    }

    private sealed class Bundles(int failures) : IAssetBundles
    {
        private int left = failures;

        public List<string> Downloads { get; } = [];

        /// <summary>
        /// After the successful download left is -1, and 0 bytes remain.
        /// </summary>
        public BundleWork Measure(IReadOnlyCollection<string> labels) => new() { IsFinished = true, Bytes = left < 0 ? 0 : 5_000_000 };

        public BundleWork Download(IReadOnlyCollection<string> labels)
        {
            Downloads.Add(string.Join(", ", labels));
            // Compared before it is lowered: 2 and 1 fail, 0 succeeds.
            return new() { IsFinished = true, HasFailed = left-- > 0 };
        }
    }
}
