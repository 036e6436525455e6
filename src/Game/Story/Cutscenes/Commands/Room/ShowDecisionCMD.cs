using System.Collections;

namespace Assets.Scripts.Overworld.CutsceneCMDs;

/// <summary>The player chooses what a thing looks like.</summary>
public sealed class ShowDecisionCMD : BaseCmd<ShowDecisionCmdData>
{
    protected override bool AlwaysWaits => true;

    protected override bool MayTakeLong => true;

    public override void SkipCmd() => SkippedLook.Store(Data.AssetId, PLAssetState.Variant, variant: 1);

    protected override IEnumerator Play()
    {
        var thing = ServiceManager.GetService<EnvironmentService>().FindPLAsset(Data.AssetId);
        if (thing?.Choices.Any() != true)
        {
            Report($"there is nothing to choose for {Data.AssetId}.");
            yield break;
        }

        // Without a look for free, a player without money could never go on.
        var hasFreeLook = thing.Choices.Any(id => thing.Currencies.All(price => price.Index != id));
        thing.OpenChangeVariantPopup(canCancel: !hasFreeLook);
        while (ServiceManager.GetService<PLPopupService>().IsOpenOrPending<DecisionPopup>())
        {
            yield return null;
        }
    }
}
