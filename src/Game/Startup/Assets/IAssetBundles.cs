namespace Assets.Scripts.AddressableAssets;

/// <summary>Art and sound that is fetched when it is first needed, in bundles by label.</summary>
public interface IAssetBundles
{
    /// <summary>Finds out how many bytes of these bundles are not on this machine yet.</summary>
    BundleWork Measure(IReadOnlyCollection<string> labels);

    BundleWork Download(IReadOnlyCollection<string> labels);
}
