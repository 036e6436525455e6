namespace Pelorin;

public static class FirstPaymentAccount
{
    private static Memory Unsaved => Runtime.Current.Belongings.Get<Memory>();

    extension(PlayerAccountService account)
    {
        /// <summary>Shown since the game was started.</summary>
        public bool FirstPaymentPopupOpened
        {
            get => Unsaved.FirstPaymentPopupOpened;
            set => Unsaved.FirstPaymentPopupOpened = value;
        }

        public DateTime GetFirstPaymentItemLastFetchedDate() => account.GenericGet("FirstPaymentItemLastFetchedDate", account.Now);

        public void SetFirstPaymentItemLastFetchedDate(DateTime date) =>
            account.GenericSet("FirstPaymentItemLastFetchedDate", date, save: false);
    }

    private sealed class Memory
    {
        public bool FirstPaymentPopupOpened { get; set; }
    }
}
