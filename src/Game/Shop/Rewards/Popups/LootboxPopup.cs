using System.Collections;

namespace Pelorin.UI.Popups;

/// <summary>
/// A box that the player opens with a tap, wherever it lands. What was in it is listed in the next popup, and only behind
/// that one this one goes.
/// </summary>
public sealed partial class LootboxPopup : PopupBase<LootboxPopupData>
{
    /// <summary>Longer than any popup takes to open.</summary>
    private const float Patience = 1.5f;

    private bool isUnwrapped;

    /// <summary>The popup is gone.</summary>
    public event Action<LootboxPopup>? OnPopupOpenAnimationFinished;

    public override bool CloseOnBlockerClick => true;

    private static PLPopupService Popups => ServiceManager.GetService<PLPopupService>();

    private static PLAudioService Sounds => ServiceManager.GetService<PLAudioService>();

    /// <summary>Whoever wants to be rid of the box has to open it.</summary>
    public override void OnClickClose()
    {
        if (IsOpen && !isUnwrapped)
        {
            isUnwrapped = true;
            boxAnimator.SetTrigger(OpenTrigger);
        }
    }

    protected override void OnBeforeOpen()
    {
        closedGift.Sprite = Data.Lootbox.GetIcon();
        openedGift.Sprite = Art.Find("Sprites/OpenedBoxes/" + Data.Lootbox.Identifier.ToString());
        hintText.Text = LocaUtilities.GetTranslation("popup_lootbox_hint");
        isUnwrapped = false;
        boxButton.Interactable = true;
        contents.DestroyChildren();
    }

    protected override void OnAfterClose()
    {
        Popups.PopupOpened -= CloseBehind;
        startParticles.StopAndClear();
        OnPopupOpenAnimationFinished?.Invoke(this);
    }

    private void PlayLootBoxChargeSound() => Sounds.Play(SoundEnum.LootBoxCharge, SoundBus.UI, volume: 1);

    private void PlayLootBoxReval() => Sounds.Play(SoundEnum.LootBoxReveal, SoundBus.UI, volume: 1);

    private void StartHandOver() => Run(HandOver());

    private IEnumerator HandOver()
    {
        yield return Wait.EndOfFrame;
        Popups.PopupOpened += CloseBehind;
        if (Data.GiveOutReward)
        {
            ServiceManager.GetService<RewardService>().OpenRewardPopup(
                Data.Lootbox.OwnRewards, RewardPopupSource.Lootbox, Data.RewardPayoutHandler);
        }
        else
        {
            Data.RewardPayoutHandler?.Invoke();
        }

        // Nothing has taken its place, so it would stand there for ever.
        yield return Wait.Seconds(Patience);
        ForceCloseInstant();
    }

    private void CloseBehind(PopupBase next) => ForceCloseInstant();
}
