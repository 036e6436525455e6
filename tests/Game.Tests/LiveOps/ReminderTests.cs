/*
 * Checks the reminders that the game schedules when it is minimised, and what a player gets who
 * returns through one. Minimise and ComeBack pause and resume a Machine whose platform has been
 * given a ReminderList. The tests compare two lists: the one kept by the service, with types and
 * rewards, and the one that the platform would show.
 */
using static Pelorin.Manager.VOPushNotification;

namespace Pelorin.Tests.LiveOps;

public sealed class ReminderTests : IDisposable
{
    private readonly Machine machine = new();
    private readonly ReminderList shown = new();

    public ReminderTests()
    {
        // Has to be set before Start, so that the game comes up with this list as its platform's
        // reminders.
        machine.Prepare = platform => platform.Reminders = shown;
        machine.Start();
        machine.StepSeconds(1);
    }

    private static MobilePushNotificationsService Reminders => ServiceManager.GetService<MobilePushNotificationsService>();

    public void Dispose() => machine.Dispose();

    [Fact]
    public void WhoeverLeavesIsRemindedOfWhatThereIsTheNextThingFirst()
    {
        Minimise();
        Assert.Equal([1, 2, 3], shown.Scheduled.Select(reminder => reminder.Id));
        Assert.All(shown.Scheduled, reminder => Assert.NotNull(reminder.Picture));
        Assert.Equal("Biscuit is at the window", shown.Scheduled[0].Title);
        Assert.InRange(shown.Scheduled[0].Time - TestClock.Shared.GetUtcNow(), TimeSpan.FromHours(23.9), TimeSpan.FromHours(24.1));
        // Removing by id must reach the platform's list too, not only that of the service.
        Reminders.RemoveNotification(2);
        Assert.Equal([1, 3], shown.Scheduled.Select(reminder => reminder.Id));

        // Coming back without a reminder clears both lists, so nothing is left to appear while the
        // player is in the game.
        ComeBack(by: null);
        Assert.Empty(shown.Scheduled);
        Assert.Empty(Reminders.Scheduled);

        ServiceManager.GetService<PlayerLifeService>().CurrentLifeAmount = 1;
        Machine.Account.SetLastLevelFailed(true);
        Minimise();
        Assert.Equal(
            ["LifeReminder_0", "LoginReminder_1", "LevelRetryReminder_2", "LoginReminder_3", "LoginReminder_4"],
            Reminders.Scheduled.Select(reminder => reminder.Identifier));
        // The order is by time, not by id. The login reminders keep 1, 2 and 3, while those for
        // lives and the lost level have 4 and 5 and stand among them.
        Assert.Equal([4, 1, 5, 2, 3], shown.Scheduled.Select(reminder => reminder.Id));
    }

    [Fact]
    public void WhoeverComesBackByAReminderGetsWhatWasPromisedUpToItAndOnce()
    {
        var coins = Machine.Account.GetPlayerCoins();
        Minimise();
        // Reminder 3 is the last of the three, so what is promised up to it is the sum of them
        // all.
        var promised = Reminders.Scheduled.Sum(reminder => CoinsIn(reminder.RewardIdentifier));
        Assert.True(promised > 0);
        ComeBack(by: 3);
        Assert.Equal(coins + promised, Machine.Account.GetPlayerCoins());
        Assert.True(ServiceManager.GetService<PLPopupService>().IsOpenOrPending<RewardPopup>());

        // The same id opens the game again, but the coins must not be paid a second time.
        Minimise();
        ComeBack(by: 3);
        Assert.Equal(coins + promised, Machine.Account.GetPlayerCoins());
    }

    [Fact]
    public void HelpWithALostLevelIsCounted()
    {
        Machine.Account.SetLastLevelFailed(true);
        Minimise();
        ComeBack(by: Reminders.Scheduled.Single(reminder => reminder.Type == PushNotificationType.LevelRetryReminder).Id);
        Assert.Equal(1, Machine.Account.GetCollectedLevelRetryBonusAmount());
        Assert.Equal(1, ServiceManager.GetService<PLPlayerStatService>()
            .GameStats[new(StatAction.LevelRetryPushNotificationReward, StatTarget.PushNotification, 0)]);

        // It comes after a day, when all lives are back, and one more would be lost.
        Assert.DoesNotContain(RewardsIn("com.vostrel.pelorin.level_retry"), reward => reward.Identifier == RewardType.Lifes);
    }

    /// <summary>
    /// The win comes after the failure and must cancel it, or the reminder would call the player
    /// back to a level already behind them.
    /// </summary>
    [Fact]
    public void NobodyIsCalledBackToALostLevelThatWasWonLater()
    {
        Machine.Account.SetLastLevelFailed(true);
        Machine.Account.RecordWin(Machine.Account.GetAvailableLevels().Single(), SpecialLevelType.None);
        Minimise();
        Assert.DoesNotContain(Reminders.Scheduled, reminder => reminder.Type == PushNotificationType.LevelRetryReminder);
    }

    [Fact]
    public void TheFirstPatientAnnouncesItself()
    {
        Machine.Account.SetFinishedLevels([.. Enumerable.Range(1, 20)]);
        Machine.Account.SetAnimalTreatmentUnlockTime(TestClock.UtcNow.AddHours(-20));
        Minimise();
        var patient = Reminders.Scheduled.Single(reminder => reminder.Type == PushNotificationType.AnimalTreatmentTeaserReminder);
        // The patient was unlocked 20 hours ago and the reminder is due 4 hours from now, which
        // makes 24 hours after the unlocking.
        Assert.InRange(patient.FireTime - TestClock.UtcNow, TimeSpan.FromHours(3.9), TimeSpan.FromHours(4.1));
    }

    /// <summary>
    /// A reminder without a package counts as 0 and never reaches RewardsIn, which expects the
    /// package to be found.
    /// </summary>
    private static int CoinsIn(string package) => package.Length == 0
        ? 0
        : RewardsIn(package).Where(reward => reward.Identifier == RewardType.SoftCurrency).Sum(reward => reward.Value);

    private static List<Reward> RewardsIn(string package) => ServiceManager.GetService<RewardService>().GetRewardsWithCost(package)!.Rewards;

    private void Minimise()
    {
        machine.Runtime.SetPaused(true);
        // One step lets the game notice the pause and schedule its reminders before the test reads
        // them.
        machine.Host.Step();
    }

    private void ComeBack(int? by)
    {
        // Set before the game resumes, as that is when it asks which reminder was opened. Null
        // stands for a player who came back unprompted.
        shown.OpenedBy = by;
        machine.Runtime.SetPaused(false);
        machine.StepSeconds(1);
    }
}
