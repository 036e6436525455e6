/*
 * Shows the run as five parcels and, on closing, the rewards of today. Initialize sets the texts;
 * OnBeforeOpen works out which day is today and rebuilds the parcels, and OnBeforeClose uses that
 * same day again. DailyLoginRewardService has paid before it queues this popup.
 */
namespace Assets.Scripts.UI.Popups;

/// <summary>Five days of playing in a row, each with its parcel. That of today already belongs to the player.</summary>
public sealed partial class DailyLoginBonusPopup : PopupBase<DailyLoginBonusPopupData>
{
    private const int DaysShown = 5;

    private int currentDay;

    private static DailyLoginRewardService Service => ServiceManager.GetService<DailyLoginRewardService>();

    protected override void Initialize()
    {
        titleText.Text = LocaUtilities.GetTranslation("popup_daily_login_title");
        speechBubbleText.Text = LocaUtilities.GetTranslation("popup_daily_login_content");
        button.Text = LocaUtilities.GetTranslation("popup_daily_login_button");
    }

    protected override void OnBeforeOpen()
    {
        // The run is counted from 1, the days from 0: a run of 3 gives 2, so days 0 and 1 are past
        // and 3 and 4 still to come.
        currentDay = Data.NumberOfConcurrentDays - 1;
        ClearDays();
        for (var day = 0; day < DaysShown; day++)
        {
            var state = day == currentDay ? DailyLoginRewardUIItemState.Current
                : day > currentDay ? DailyLoginRewardUIItemState.Future
                : DailyLoginRewardUIItemState.Past;
            // A day without a package in the config still gets its parcel, with nothing on it.
            AddDay(day, state, Service.GetRewardsForDay(day)?.Rewards ?? []);
        }
    }

    /// <summary>The counters follow now, or with the box in it.</summary>
    protected override void OnBeforeClose()
    {
        var today = Service.GetRewardsForDay(currentDay)?.Rewards ?? [];
        // Belongs to GiveWrapped in the service's Pay. With a box among the rewards, the
        // unwrapping is not done here.
        if (!today.Exists(reward => reward.IsLootbox()))
        {
            ServiceManager.GetService<CurrencyService>().Unwrap();
        }

        if (today.Count > 0)
        {
            ServiceManager.GetService<RewardService>().PayOutNoRewards(today, RewardPopupSource.DailyLogin);
        }
    }
}
