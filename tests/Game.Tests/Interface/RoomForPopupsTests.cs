/*
 * Checks that interface parts which move or appear for popups follow the number of popups that
 * need them, not the last event. Each round opens popups on a PopupStage, removes them in one of
 * the WaysToGo and steps a second after each change, so that positions and flags are read once
 * movement is over. The rounds share one stage, so each must leave it as it was found.
 */
namespace Pelorin.Tests.Ui;

/// <summary>Bars that make way for popups come back with the last one that needs the room, however it goes.</summary>
public sealed class RoomForPopupsTests
{
    /// <summary>
    /// A regular close, one without a transition, and a node that is merely switched off: the room
    /// must be given back after each.
    /// </summary>
    private static readonly Action<PopupBase>[] WaysToGo =
        [popup => popup.Close(), popup => popup.ForceCloseInstant(), popup => popup.Node.Active = false];

    [Fact]
    public void TheSideMenuOfTheClinicWaitsForTheLastPopup()
    {
        var stage = new PopupStage();
        var menu = (UiNode)StartedGame.Get<MainUIService>().Node.FindInChildren("side menu")!;
        var home = menu.AnchoredPosition;
        foreach (var close in WaysToGo)
        {
            OpenError();
            OpenError();
            stage.Game.StepSeconds(1);
            Assert.NotEqual(home, menu.AnchoredPosition);

            // The list is fetched anew for each close, because the first popup is gone by the
            // second time. One remains here, so the menu must still be away.
            close(stage.Popups.GetActivePopups()[0]);
            stage.Game.StepSeconds(1);
            Assert.NotEqual(home, menu.AnchoredPosition);

            close(stage.Popups.GetActivePopups()[0]);
            stage.Game.StepSeconds(1);
            Assert.Equal(home, menu.AnchoredPosition);
        }

        void OpenError() => stage.Popups.OpenPopup<ErrorTextPopup, ErrorTextPopupData>(new());
    }

    [Fact]
    public void ALevelShowsCurrenciesOnlyWhileAPopupAsksForThem()
    {
        var stage = new PopupStage(SceneNames.Minigame);
        var bars = StartedGame.Get<InterfaceService>();
        foreach (var close in WaysToGo)
        {
            stage.Popups.OpenPopup<AllowCancelPopup, AllowCancelPopupData>(new());
            stage.Game.StepSeconds(1);
            Assert.True(bars.ShowingCurrencies);

            stage.Popups.OpenPopup<SettingsPopup>();
            stage.Game.StepSeconds(1);
            // The popup on top goes while the one that asked for currencies stays, so they must
            // remain in view.
            close(stage.Popups.Get<SettingsPopup>()!);
            stage.Game.StepSeconds(1);
            Assert.True(bars.ShowingCurrencies);

            stage.Popups.OpenPopup<SettingsPopup>();
            stage.Game.StepSeconds(1);
            // Now both go in the same frame, and the request must still be withdrawn.
            stage.Popups.GetActivePopups().ForEach(close);
            stage.Game.StepSeconds(1);
            Assert.False(bars.ShowingCurrencies);
        }
    }

    /// <summary>Also in the shop to which that offer leads.</summary>
    [Fact]
    public void WhoBuysALifeInALevelSeesTheirCoins()
    {
        var stage = new PopupStage(SceneNames.Minigame);
        stage.Popups.OpenPopup<BuyLifePopup, BuyLifePopupData>(new() { LifeAmount = 1, Source = BuyLifePopupSource.BubbleGame });
        stage.Game.StepSeconds(1);
        StartedGame.Get<PLPaymentService>().OnShowBankWindow(CurrencyType.Coins);
        stage.Game.StepSeconds(1);
        Assert.True(StartedGame.Get<InterfaceService>().ShowingCurrencies);
    }
}
