namespace Assets.Scripts.UI;

/// <summary>What the season's points look like: a tulip, a lantern.</summary>
public sealed class SeasonpassBadge : SideMenuBadge
{
    public SeasonpassBadge()
        : base("violet")
    {
        Season.SeasonpassChanged += Show;
        Season.RewardsChanged += Show;
        CountDown(static () => Season.RemainingTime);
        Show();
    }

    private static SeasonpassService Season => ServiceManager.GetService<SeasonpassService>();

    protected internal override void StopListening()
    {
        Season.SeasonpassChanged -= Show;
        Season.RewardsChanged -= Show;
    }

    protected override void Clicked()
    {
        // One that is over ends now, before the player buys anything for it.
        if (Season.HasActiveSeason && !Season.CheckForSeasonEnd())
        {
            ServiceManager.GetService<PLPopupService>().OpenPopup<SeasonpassPopup>();
        }
    }

    private void Show()
    {
        Picture.Sprite = Season.CurrencySprite;
        HasGift = Season.HasPendingReward;
        IsShown = Season.HasActiveSeason;
    }
}
