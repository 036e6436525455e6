namespace Pelorin;

public static class DailyLoginAccount
{
    extension(PlayerAccountService account)
    {
        public List<DateTime> GetDailyLoginDates() => account.GenericGet<List<DateTime>>("DailyLoginDates", []);

        public void SetDailyLoginDates(List<DateTime> dates) => account.GenericSet("DailyLoginDates", dates, save: false);

        public bool GetDailyLoginWasNeverRewarded() => account.GenericGet("DailyLoginWasNeverRewarded", true);

        public void SetDailyLoginWasNeverRewarded(bool neverRewarded) =>
            account.GenericSet("DailyLoginWasNeverRewarded", neverRewarded, save: false);
    }
}
