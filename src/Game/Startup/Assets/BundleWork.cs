namespace Assets.Scripts.AddressableAssets;

/// <summary>A question or a download that is on its way.</summary>
public sealed class BundleWork : IPending
{
    public bool IsFinished { get; set; }

    public bool HasFailed { get; set; }

    /// <summary>From 0 to 1, with what was there before.</summary>
    public float Progress { get; set; }

    public long Bytes { get; set; }
}
