/// <param name="PLAsset">The thing whose look is chosen.</param>
/// <param name="CanCancel">It may also stay as it is.</param>
public sealed record DecisionPopupData(PLAsset PLAsset, bool CanCancel = false) : IPopupData
{
    public int InitialVariantId { get; } = PLAsset.Data.Variant;

    /// <summary>Before anything was tried.</summary>
    public PLAssetState InitialState { get; } = PLAsset.Data.State;
}
