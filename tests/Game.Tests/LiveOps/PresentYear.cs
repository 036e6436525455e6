/*
 * Lives 365 days with a DailyPlayer, of which each goes through Travel, Arrive and Play before the
 * player sleeps. Use is called back for popups and records presents and seasons, failing at once
 * on a repeat; Live adds its own counts, and CheckYear compares them at the end. A seed makes the
 * player change zones and have a wrong clock on some days, and the bounds in CheckYear widen with
 * the number of such days.
 */
namespace Pelorin.Tests.LiveOps;

/// <summary>
/// A player's year, from any day on, through the real game without pictures. Fails where something opens twice, is paid twice or
/// doesn't end.
/// </summary>
internal sealed class PresentYear : IDisposable
{
    private const int Days = 365;

    /// <summary>
    /// These two carry rewards from different sources, so seeing several on one day is no fault.
    /// </summary>
    private static readonly Type[] MayComeAgain = [typeof(RewardPopup), typeof(LootboxPopup)];

    private static readonly string[] Zones =
        ["Europe/Berlin", "America/New_York", "Australia/Sydney", "Pacific/Kiritimati", "Pacific/Pago_Pago", "Asia/Kolkata"];

    /// <summary>How far a clock can be off, in hours: a missed change to summer time, a wrong date, a wrong year.</summary>
    private static readonly int[] Errors = [1, -1, 24, -24, 365 * 24, -365 * 24];

    private readonly string kind;
    private readonly Random? unrest;
    private readonly DailyPlayer player;
    private readonly HashSet<DateTime> presentDays = [];
    private readonly HashSet<DateTime> seasons = [];
    private int daysWithWrongClock;
    private int seasonsEnded;
    private int daysOpen;
    private int saturdays;
    private int baskets;
    private long sizeInFebruary;

    /// <param name="kind">"daily"; "buyer", who pays for whatever can be had; or "weekends".</param>
    /// <param name="firstDay">When the player wins the first levels.</param>
    /// <param name="seed">Of a player who travels, and whose clock is now and then wrong. Others stay at home.</param>
    public PresentYear(string kind, DateTime firstDay, int? seed)
    {
        this.kind = kind;
        unrest = seed is { } number ? new(number) : null;
        player = new(firstDay) { Uses = Use };
    }

    private static PlayerAccountService Account => DailyPlayer.Account;

    private static SeasonpassService Season => StartedGame.Get<SeasonpassService>();

    public void Dispose() => player.Dispose();

    public void Live()
    {
        for (var day = 0; day < Days; day++, player.Sleep())
        {
            Travel();
            // The true time decides, so that a wrong clock doesn't move the weekend. The skipped
            // day still passes, as continue runs the loop's Sleep.
            if (kind == "weekends" && player.Clock.GetTrueTime().DayOfWeek is not (DayOfWeek.Saturday or DayOfWeek.Sunday))
            {
                continue;
            }

            daysWithWrongClock += player.Clock.Error == TimeSpan.Zero ? 0 : 1;
            var popups = player.Arrive();
            Assert.Empty(popups.Except(MayComeAgain).GroupBy(popup => popup).Where(popup => popup.Count() > 1).Select(popup => $"{player.Now:d}: {popup.Key.Name} twice"));
            // Counted before the day's play, so the day on which the sixth level is won is not yet
            // one that should bring a present.
            daysOpen += Account.GetFinishedLevels().Count >= 6 ? 1 : 0;
            saturdays += player.Now.DayOfWeek == DayOfWeek.Saturday ? 1 : 0;
            baskets += popups.Count(popup => popup == typeof(HotDealsPopup));
            Play();
            // Days are counted from the first day, whatever month that is. The nine days from 31
            // to 39 hold a weekend, so weekend players are measured too, and the last day played
            // counts.
            if (day is > 30 and < 40)
            {
                sizeInFebruary = player.SavegameSize;
            }
        }

        CheckYear();
    }

    public override string ToString() =>
        $"{presentDays.Count} presents on {daysOpen} days, {baskets} baskets on {saturdays} Saturdays, {seasons.Count} seasons, " +
        $"{Account.GetAnimalTreatmentStickerProgress().Count} patients, {daysWithWrongClock} days with a wrong clock, " +
        $"savegame {sizeInFebruary / 1024f:0.0} to {player.SavegameSize / 1024f:0.0} KB";

    private void CheckYear()
    {
        // With a right clock the counts must match exactly, even for a player who changes zones: a
        // present for each open day and a basket for each Saturday.
        if (daysWithWrongClock == 0)
        {
            Assert.Equal((daysOpen, saturdays), (presentDays.Count, baskets));
        }

        // A day on which the clock goes wrong or right may bring nothing.
        Assert.InRange(presentDays.Count, daysOpen - 3 * daysWithWrongClock, daysOpen);
        // Each day with a wrong clock may bring one season more, as the clock can land in another.
        Assert.InRange(seasons.Count, 4, 5 + daysWithWrongClock);
        Assert.InRange(seasonsEnded, 3, seasons.Count + daysWithWrongClock);
        Assert.Equal([1, 2, 3], Account.GetTriedStoryChallenges());
        Assert.False(Account.IsStoryChallengeInProgress());
        var patients = Account.GetAnimalTreatmentStickerProgress().ConvertAll(picture => picture.AnimalTreatmentId);
        // Patients come in order from 1 without a gap: three of them must be 1, 2, 3.
        Assert.Equal(Enumerable.Range(1, patients.Count), patients);
        Assert.Distinct(Account.GetBoughtHotDeals());
        // The savegame may grow by half at most after the first weeks, so lists that gain an entry
        // each day and are never trimmed show up here.
        Assert.InRange(player.SavegameSize, 0, sizeInFebruary * 1.5);
        Assert.Empty(player.Faults);
    }

    private void Travel()
    {
        if (unrest == null)
        {
            return;
        }

        // About one day in twenty. A new zone lasts until the next change, but the error is set
        // anew each day and so lasts one. The draws share one seeded Random, so adding or moving
        // one changes the year that a seed gives.
        if (unrest.Next(20) == 0)
        {
            player.Clock.Zone = TimeZoneInfo.FindSystemTimeZoneById(unrest.GetItems(Zones, 1)[0]);
        }

        player.Clock.Error = unrest.Next(20) == 0 ? TimeSpan.FromHours(unrest.GetItems(Errors, 1)[0]) : TimeSpan.Zero;
    }

    private void Play()
    {
        player.Play();
        if (Season.HasActiveSeason)
        {
            Season.AwardPoints(9);
        }

        // Refilled after each day played, so a buyer has the money when the next basket opens.
        if (kind == "buyer")
        {
            Account.SetPlayerDiamonds(500);
            Account.SetPlayerCoins(5000);
            Account.SetIsPaymentUser(true);
            StartedGame.Get<FirstPaymentBonusService>().FirstPaymentItemClicked();
        }
    }

    private void Use(PopupBase popup)
    {
        switch (popup)
        {
            case DailyLoginBonusPopup:
                // Add returns false for a date that is already there, which is how a second
                // present on one day is found.
                Assert.True(presentDays.Add(player.Now.Date), $"{player.Now:d}: a second present");
                break;
            case SeasonpassStartPopup:
                Assert.True(seasons.Add(Account.GetSeasonStart()), $"{player.Now:d}: a season begins again");
                break;
            case SeasonpassEndPopup:
                seasonsEnded++;
                break;
            // Only buyers buy. For others the basket is merely counted in Live.
            case HotDealsPopup { Data: var basket } when kind == "buyer":
                StartedGame.Get<HotDealsService>().Buy(basket);
                break;
        }
    }
}
