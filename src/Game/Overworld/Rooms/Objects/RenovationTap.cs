using Pelorin.Miscellaneous;

namespace Pelorin.Overworld;

/// <summary>
/// What is renovated can be given another look at any time. What is not yet only shakes: that is what tasks are for.
/// Walls and floors stand firm.
/// </summary>
public sealed class RenovationTap : Component, ITapHandler
{
    private const float WidthOfWalls = 8;

    public void OnTap()
    {
        var thing = Node.Get<PLAsset>()!;
        if (CmdListService.CutsceneIsRunning || ServiceManager.GetService<PLPopupService>().HasOpenOrPendingPopups())
        {
            return;
        }

        if (thing.Data.State == PLAssetState.Variant && thing.Variations.Count > 2)
        {
            ServiceManager.GetService<PLAudioService>().PlayUISound(SoundEnum.ButtonPressGeneric);
            thing.OpenChangeVariantPopup(canCancel: true);
        }
        else if (thing.Area.Width < WidthOfWalls)
        {
            Runtime.Tweens.CompleteAll(Node);
            Node.PunchRotation(1.6f, 0.4f, vibrato: 8);
        }
    }
}
