/*
 * Decides on a visit whether today brings a present, pays it and queues the popup that shows it.
 * LoadingScreenFinished begins the check, and a running cutscene puts it off until CutsceneEnded.
 * DailyLoginRun reckons with the dates, the account stores them, and the config names the package
 * for each day.
 */
namespace Assets.Scripts.Manager;

/// <summary>Has a present for whoever comes to the clinic for the first time on a day, and better ones for days in a row.</summary>
public sealed class DailyLoginRewardService : Component, IService
{
    /// <summary>The visit has begun with one that was interrupted.</summary>
    private bool waitsForCutscene;

    private static PlayerAccountService Account => ServiceManager.GetService<PlayerAccountService>();

    private static RewardService Rewards => ServiceManager.GetService<RewardService>();

    private static IReadOnlyList<DailyLoginTemplate> Days => ServiceManager.GetService<ConfigWrapper>().GetAllDailyLoginConfigs();

    public void LoadingScreenFinished()
    {
        // The number of finished levels counts, not which they are. CheckForReward does not ask
        // for this itself.
        if (Account.GetFinishedLevels().Count >= Account.Constants.DailyLoginUnlockId)
        {
            CheckForReward();
        }
    }

    /// <summary>The player owns today's present before it is shown.</summary>
    public void CheckForReward()
    {
        if (CmdListService.CutsceneIsRunning)
        {
            waitsForCutscene = true;
            return;
        }

        var now = ServiceManager.GetService<TimeService>().UtcNow;
        var ahead = Account.GetDailyLoginDatesAhead();
        // Before the first present the saved dates count for nothing. Later, days once noted ahead
        // join the run as soon as the clock has reached them.
        var saved = Account.GetDailyLoginWasNeverRewarded() ? [] : DailyLoginRun.Rejoin(Account.GetDailyLoginDates(), ahead, now, Days.Count);
        var days = DailyLoginRun.Mend(saved, now);
        // Where mending has changed the dates, this check only stores them and pays nothing.
        // FindAhead needs the list from before the mending, since afterwards the dates that lay
        // ahead can no longer be told from today.
        if (!days.SequenceEqual(saved))
        {
            Account.SetDailyLoginDatesAhead(DailyLoginRun.FindAhead(saved, ahead, now));
            Account.SetDailyLoginDates(days);
            Account.Save();
        }
        else if (DailyLoginRun.AddToday(days, now, Days.Count) is { } run
            && GetPackageIdentifier(run.Count - 1) is { } package)
        {
            // Comes before the popup is queued, so the present does not depend on the popup being
            // seen. A run of 3 dates brings the package of day 2; without a package neither
            // payment nor date is noted.
            Pay(run, package);
            GiveDailyRewardForDayInRow(run.Count);
        }
    }

    public void GiveDailyRewardForDayInRow(int numberOfConcurrentDays) => ServiceManager.GetService<PLPopupService>()
        .EnqueuePopup<DailyLoginBonusPopup, DailyLoginBonusPopupData>(new(numberOfConcurrentDays));

    /// <param name="day">Counted from 0.</param>
    public string? GetPackageIdentifier(int day) => Days.FirstOrDefault(row => row.Day == day)?.RewardIdentifier;

    public RewardsWithCost? GetRewardsForDay(int day) => GetPackageIdentifier(day) is { } package ? Rewards.GetRewardsWithCost(package) : null;

    internal void CutsceneEnded()
    {
        if (waitsForCutscene)
        {
            // Cleared before the check, because CheckForReward sets it again if another cutscene
            // is running.
            waitsForCutscene = false;
            CheckForReward();
        }
    }

    /// <summary>
    /// The flag, the dates and the goods belong together: a date stored without its present would
    /// cost the player that day. Save comes last because the setters do not save.
    /// </summary>
    private static void Pay(List<DateTime> run, string package) => Account.SaveTogether(() =>
    {
        Account.SetDailyLoginWasNeverRewarded(false);
        Account.SetDailyLoginDates(run);
        ServiceManager.GetService<CurrencyService>().GiveWrapped(() => Rewards.PayOutNoPopup(package, RewardPopupSource.DailyLogin));
        Account.Save();
    });
}
