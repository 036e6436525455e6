/*
 * Keeps what the daily login has to remember under fixed keys of the account. The setters pass
 * save: false, so the caller must call Save once everything that belongs together is set.
 */
namespace Pelorin;

public static class DailyLoginAccount
{
    extension(PlayerAccountService account)
    {
        public List<DateTime> GetDailyLoginDates() => account.GenericGet<List<DateTime>>("DailyLoginDates", []);

        public void SetDailyLoginDates(List<DateTime> dates) => account.GenericSet("DailyLoginDates", dates, save: false);

        /// <summary>Days to come that have had their present already, by a clock that was ahead.</summary>
        public List<DateTime> GetDailyLoginDatesAhead() => account.GenericGet<List<DateTime>>("DailyLoginDatesAhead", []);

        public void SetDailyLoginDatesAhead(List<DateTime> dates) => account.GenericSet("DailyLoginDatesAhead", dates, save: false);

        // True where nothing is stored yet. While it is true, DailyLoginRewardService leaves the
        // saved dates aside and begins with an empty run.
        public bool GetDailyLoginWasNeverRewarded() => account.GenericGet("DailyLoginWasNeverRewarded", true);

        public void SetDailyLoginWasNeverRewarded(bool neverRewarded) =>
            account.GenericSet("DailyLoginWasNeverRewarded", neverRewarded, save: false);
    }
}
