/*
 * Answers every question and download with one shared piece of work that is finished from the
 * start, with nothing to fetch.
 */
namespace Assets.Scripts.AddressableAssets;

/// <summary>Everything came with the game.</summary>
internal sealed class ShippedBundles : IAssetBundles
{
    private static readonly BundleWork Nothing = new() { IsFinished = true, Progress = 1 };

    public BundleWork Measure(IReadOnlyCollection<string> labels) => Nothing;

    public BundleWork Download(IReadOnlyCollection<string> labels) => Nothing;
}
