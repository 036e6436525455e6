/*
 * Downloads bundles group by group while showing progress on the loading screen. Initialize turns
 * the preload labels into ordered groups, and CacheChapterAssetBundles makes one group of chapters
 * without popups; both hand over to DownloadBundles. That measures what is missing, asks if popups
 * are wanted, and runs DownloadGroup for each group in turn, which retries on failure.
 */
using System.Collections;

namespace Assets.Scripts.AddressableAssets;

/// <summary>Sees to it that art and sound are on this machine before they are needed, and asks before large downloads.</summary>
public sealed partial class AddressableAssetCacheService : Component, IInitializeableService
{
    private const int MostAttempts = 10;

    /// <summary>A download that stands still for so long has failed.</summary>
    private const double LongestStandstillSeconds = 20;

    public IAssetBundles Bundles { get; set; } = new ShippedBundles();

    public List<PreloadLabel> PreloadLabels { get; } = [];

    public bool IsInitialized { get; private set; }

    /// <summary>The service fills the bar itself.</summary>
    public float Progress => 0;

    public string InitializeMessage => "Downloading Assets";

    public int Priority => (int)GameInitializingPriorities.SerializationService;

    private static LoadingScreenService LoadingScreen => ServiceManager.GetService<LoadingScreenService>();

    public IEnumerator Initialize()
    {
        // An old game first has to become a new one.
        if (!ServiceManager.GetService<UpdateService>().IsCorrectVersion())
        {
            // IsInitialized stays false here, so this service does not report itself ready.
            yield break;
        }

        // Labels of equal order form one group, and lower orders come first: orders 2, 1, 1 give
        // two groups, the first with two labels.
        var groups = PreloadLabels.GroupBy(label => label.Order, label => label.Label).OrderBy(group => group.Key);
        yield return DownloadBundles([.. groups.Select(group => group.ToArray())], showPopups: true);
        // Also reached when a group has used up its attempts, as DownloadGroup then simply ends.
        IsInitialized = true;
    }

    /// <summary>All chapters up to this one.</summary>
    public IEnumerator CacheChapterAssetBundles(int chapter) =>
        DownloadBundles([[.. Enumerable.Range(0, chapter + 1).Select(number => $"Chapter{number}")]], showPopups: false);

    public IEnumerator DownloadBundles(IReadOnlyList<string[]> groups, bool showPopups)
    {
        var missing = Bundles.Measure([.. groups.SelectMany(labels => labels)]);
        yield return missing;
        // Nothing to fetch, so neither the popups nor the loading screen are touched.
        if (missing.Bytes == 0)
        {
            yield break;
        }

        if (showPopups)
        {
            yield return AskBefore(missing.Bytes);
        }

        for (var i = 0; i < groups.Count; i++)
        {
            var message = LocaUtilities.GetTranslation("loading_assets");
            LoadingScreen.SetLoadingMessage(groups.Count > 1 ? $"{message} {i + 1}/{groups.Count}" : message);
            LoadingScreen.SetLoadingProgress(0);
            yield return DownloadGroup(groups[i], showPopups);
            LoadingScreen.SetLoadingProgress(1);
            // Gives the full bar a frame before the next group sets it back to 0.
            yield return null;
        }
    }

    private IEnumerator DownloadGroup(string[] labels, bool showPopups)
    {
        // Without a network no further attempt is made, and the group ends without an error.
        for (var attempt = 0; attempt < MostAttempts && Runtime.Platform.Network.Reachability != Reachability.None; attempt++)
        {
            var download = Bundles.Download(labels);
            var start = download.Progress;
            var (reached, reachedAt) = (start, Runtime.Clock.RealNow);
            while (!download.IsFinished && Runtime.Clock.RealNow - reachedAt < LongestStandstillSeconds)
            {
                // Only growth restarts the standstill clock, so a slow download may take as long
                // as it likes while it advances.
                if (download.Progress > reached)
                {
                    (reached, reachedAt) = (download.Progress, Runtime.Clock.RealNow);
                }

                // Counts only what this attempt adds: from a start of 0.2, a progress of 0.6 shows
                // as 0.5.
                LoadingScreen.SetLoadingProgress((download.Progress - start) / (1 - start));
                yield return null;
            }

            // A download that stood still is not finished, so it counts as failed just like one
            // that reports failure.
            if (download is { IsFinished: true, HasFailed: false })
            {
                yield break;
            }

            Log.Warning($"Failure loading bundles {string.Join(", ", labels)}.");
            if (showPopups)
            {
                yield return TellOfFailure();
            }
        }
    }
}
