namespace Pelorin;

public static class FirstPaymentAccount
{
    private const string LastFetched = "FirstPaymentItemLastFetchedDate";

    private static Memory Unsaved => Runtime.Current.Belongings.Get<Memory>();

    extension(PlayerAccountService account)
    {
        /// <summary>Shown since the game was started.</summary>
        public bool FirstPaymentPopupOpened
        {
            get => Unsaved.FirstPaymentPopupOpened;
            set => Unsaved.FirstPaymentPopupOpened = value;
        }

        public DateTime GetFirstPaymentItemLastFetchedDate() => account.GenericGet(LastFetched, account.Now);

        /// <summary>None as long as the player has bought nothing.</summary>
        public DateTime? FindFirstPaymentItemLastFetchedDate() => account.GenericGet<DateTime?>(LastFetched, null);

        public void SetFirstPaymentItemLastFetchedDate(DateTime date) => account.GenericSet(LastFetched, date, save: false);

        /// <summary>The first present is there as soon as the player has bought something, wherever that was.</summary>
        internal void PrepareFirstPaymentItem(TimeSpan timeBetweenRewards)
        {
            var saved = account.FindFirstPaymentItemLastFetchedDate();
            var date = saved is { } moment ? account.MendMoment("ParrotPresent", moment) : account.Now - timeBetweenRewards;
            if (date != saved)
            {
                account.SetFirstPaymentItemLastFetchedDate(date);
                account.Save();
            }
        }
    }

    private sealed class Memory
    {
        public bool FirstPaymentPopupOpened { get; set; }
    }
}
