namespace Pelorin.UI.Popups;

/// <summary>Lists what the player has got. Boxes among it are opened afterwards.</summary>
public sealed partial class RewardPopup : PopupBase<RewardPopupData>
{
    /// <summary>Called once, when the popup is gone. Boxes are still to be opened then.</summary>
    public Action? OnRewardsGranted
    {
        get => WhenClosed;
        set => WhenClosed = value;
    }

    /// <summary>Who has just bought something sees the price go.</summary>
    public override bool ShowsCurrencies => Data.Source == RewardPopupSource.PremiumShop;

    public override bool GivesWay => OnRewardsGranted != null;

    private static PLPopupService Popups => ServiceManager.GetService<PLPopupService>();

    private bool IsGift => Data.Source == RewardPopupSource.Gift;

    /// <summary>It comes by itself, perhaps while nobody sits there.</summary>
    private bool IsWrapped => IsGift || Data.Source is RewardPopupSource.TeamPay or RewardPopupSource.StoryChallenge;

    protected override void OnBeforeOpen()
    {
        titleText.Text = TextOf(Data.HeaderKey, "popup_reward_title");
        ShowWords(TextOf(Data.TextKey, "popup_reward_content"));
        button.Text = LocaUtilities.GetTranslation("popup_reward_button");
        ShowRewards(Reward.CombineRewards(Data.Rewards.Where(IsShown)));
        ServiceManager.GetService<PLAudioService>().Play(SoundEnum.Fireworks, SoundBus.SFX, volume: 1, playDelayed: 0.5f);
    }

    protected override void OnBeforeClose()
    {
        var boxes = Data.Rewards.Where(reward => reward.IsLootbox()).ToList();
        if (IsWrapped && boxes.Count == 0)
        {
            ServiceManager.GetService<CurrencyService>().Unwrap();
        }

        foreach (var box in boxes)
        {
            Popups.OpenPopup<LootboxPopup, LootboxPopupData>(new(RewardPayoutHandler: null, box, GiveOutReward: true));
        }
    }

    /// <summary>A gift may bring words of its own, as a key or as they are to be read.</summary>
    private string TextOf(string given, string usualKey) =>
        IsGift && given.Length > 0 ? LocaUtilities.GetTranslationOr(given, given) : LocaUtilities.GetTranslation(usualKey);

    /// <summary>Marks for the shop are no goods, and a bonus is shown with what it is added to.</summary>
    private static bool IsShown(Reward reward) =>
        !reward.IsMark()
        && reward.DisplayType is not (DisplayType.Badge or DisplayType.SizeChanger or DisplayType.BonusCurrency);
}
