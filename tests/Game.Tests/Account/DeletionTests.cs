/*
 * Plays the deletion of a savegame from the settings to the server and back, against a SmallServer
 * in place of the network. The constructor writes a savegame with some progress, restarts the game
 * on it and clears the popups, so each test begins in a running clinic. Tests then tap real
 * buttons through Click or call the deletion service directly, and judge by the requests the
 * server received and by what a restart finds.
 */
using System.Globalization;

namespace Pelorin.Tests.Savegame;

public sealed class DeletionTests : IDisposable
{
    private readonly SmallServer server = new();
    private readonly Machine machine;

    public DeletionTests()
    {
        machine = new() { Network = server };
        machine.Set(SmallServer.Settings);
        // Only the services are started to write the savegame; the full start comes after it, so
        // that the game opens with this progress.
        machine.StartServices();
        Machine.Account.SetFinishedLevels([1]);
        Machine.Account.SetFinishedCutscenes([0]);
        Machine.Account.SetFirstVideoPlayed(true);
        Machine.Account.SetPlayerCoins(77);
        ServiceManager.GetService<SaveLoadService>().Save();
        machine.Quit();
        machine.Start();
        machine.WaitForClinic();
        machine.StepSeconds(5);

        // This server has nothing to sell, and the game says so.
        Popups.CloseAllPopups();
        machine.StepSeconds(2);
    }

    /// <summary>
    /// Fetched at each use, because a restart brings a new service.
    /// </summary>
    private static PLPopupService Popups => ServiceManager.GetService<PLPopupService>();

    public void Dispose() => machine.Dispose();

    [Fact]
    public void WhoeverMeansItIsForgottenHereAndOnTheServerAndBeginsAnew()
    {
        Popups.OpenPopup<SettingsPopup>();
        machine.StepSeconds(1);
        // The caption is compared as raw text, so the underline tags belong to it.
        Click<SettingsPopup>("<u>Delete my game</u>");
        PopupPictures.Take(machine.Host, "deletion");
        Click<UserAccountDeletionRequestPopup>("Delete my game");
        // Until the toggle is set the button must not send anything.
        Assert.Empty(server.Received("/api/savegame/delete"));

        machine.Host.Tap(HeadlessHost.PlaceOf(Popups.Get<UserAccountDeletionRequestPopup>()!.Node.GetInChildren<Toggle>()!));
        Click<UserAccountDeletionRequestPopup>("Delete my game");
        Assert.Single(server.Received("/api/savegame/delete"));
        PopupPictures.Take(machine.Host, "deletion-done");
        // Saving after the deletion must not bring the game back: the file has to be gone and the
        // 99 coins must not turn up after the restart.
        Machine.Account.SetPlayerCoins(99);
        ServiceManager.GetService<SaveLoadService>().Save();
        Click<UserAccountDeletionSuccessPopup>("OK");
        // The button ends the game itself, so no Quit comes before the next start.
        Assert.True(machine.Runtime.HasEnded);
        Assert.False(File.Exists(machine.FileOf("offlineData.wtf")));

        machine.StartServices();
        Assert.True(Machine.Account.FirstStart());
        Assert.NotEqual(99, Machine.Account.GetPlayerCoins());
    }

    [Fact]
    public void WhoeverDoesNotWaitForTheServerDeletesOnce()
    {
        ServiceManager.GetService<UserAccountDeletionService>().OpenDefaultPopup();
        var accept = Popups.Get<UserAccountDeletionRequestPopup>()!.Data.OnClickAccept;
        // Both calls come before the machine steps, as with a double tap. The second must lead to
        // neither another request nor another popup.
        accept();
        accept();
        machine.StepSeconds(2);
        Assert.Single(server.Received("/api/savegame/delete"));
        Assert.Single(Popups.GetOpenPopups().OfType<UserAccountDeletionSuccessPopup>());
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void WhereTheServerRefusesOrIsAwayThePlayerGoesOnWithEverything(bool isAway)
    {
        // Either the server cannot be reached, or it answers with an error; the prepared answer
        // matters only in the second case.
        server.IsDown = isAway;
        server.Answers["/api/savegame/delete"] = _ => SmallServer.Error(3, "Not today.");
        ServiceManager.GetService<UserAccountDeletionService>().OpenDefaultPopup();
        machine.StepSeconds(1);
        machine.Host.Tap(HeadlessHost.PlaceOf(Popups.Get<UserAccountDeletionRequestPopup>()!.Node.GetInChildren<Toggle>()!));
        Click<UserAccountDeletionRequestPopup>("Delete my game");
        machine.StepUntil(() => Popups.Get<UserAccountDeletionErrorPopup>() is { IsOpen: true });
        PopupPictures.Take(machine.Host, "deletion-failed");
        Click<UserAccountDeletionErrorPopup>("OK");
        Assert.Null(Popups.Get<UserAccountDeletionErrorPopup>());

        // A failed deletion must not leave saving switched off: the 78 coins are set afterwards
        // and have to survive a restart.
        Machine.Account.SetPlayerCoins(78);
        machine.Quit();
        machine.StartServices();
        Assert.Equal(78, Machine.Account.GetPlayerCoins());
    }

    [Theory]
    [InlineData("de-AT", "Mein Spiel löschen")]
    [InlineData("pt-BR", "Delete my game")]
    [InlineData("sr-RS", "Delete my game")]
    public void TheTextsAreInTheLanguageOfTheSystem(string culture, string button)
    {
        var usual = CultureInfo.CurrentUICulture;
        // Set before the services start, so they find this language from the beginning. An
        // Austrian system gets the German text, the other two the English one.
        CultureInfo.CurrentUICulture = new(culture);
        try
        {
            machine.StartUntil(ServiceManager.HasService<UserAccountDeletionService>);
            Assert.Equal(button, ServiceManager.GetService<UserAccountDeletionService>().Texts.DefaultButtonText);
        }
        finally
        {
            // The culture belongs to the thread and would otherwise reach tests that run on it
            // later.
            CultureInfo.CurrentUICulture = usual;
        }
    }

    private void Click<T>(string caption) where T : PopupBase
    {
        // Single makes the test fail if the caption is missing or appears on two buttons, so a tap
        // cannot go to the wrong one.
        var button = Popups.Get<T>()!.Node.GetAllInChildren<Button>().Single(button => button.Caption?.Text == caption);
        machine.Host.Tap(HeadlessHost.PlaceOf(button));
        // Gives the tap time to take effect, including the server's answer and the popup that
        // follows it.
        machine.StepSeconds(2);
    }
}
