/*
 * Checks popups for settings, account transfer, errors, rating, connection, saving and quitting,
 * mostly by the player's own means. Open shows a popup, waits a second for it to be up and returns
 * it. Tests then click, type or strike keys on the PopupStage and look at the popup's labels, the
 * pages the game asked to open, or the state of the services. xUnit makes a new instance for each
 * case, so each starts with a stage of its own.
 */
namespace Pelorin.Tests.Ui;

/// <summary>What the popups do that belong to the program rather than to the play.</summary>
public sealed class SystemPopupTests
{
    private readonly PopupStage stage = new();

    private List<string> OpenedPages => stage.Game.OpenedPages;

    [Theory]
    [InlineData("AB12CD34", "That didn't work.")]
    [InlineData("AB12CD345", "A code has up to 8 letters and digits.")]
    [InlineData("   ", "A code has up to 8 letters and digits.")]
    public void OnlyACodeThatCanBeOneIsSent(string code, string answer)
    {
        // Eight characters pass the check of form and get the answer of a failed attempt. Nine, or
        // blanks alone, get the rule as answer instead.
        var popup = Open<TransferPopup>();
        stage.Click(popup.Node.GetInChildren<InputField>()!);
        stage.Game.Host.Write(code);
        stage.Strike(Key.Enter);

        Assert.Contains(answer, TextsOf(popup));
    }

    [Fact]
    public void WhoHasMovedTheirGameIsBackInTheClinicWithOneTap()
    {
        // Settings lie beneath the transfer popup, so a single close afterwards must clear both,
        // with none left pending.
        Open<SettingsPopup>();
        var popup = Open<TransferPopup>();
        // The success handler is called directly, so no server has to answer.
        popup.OnEventLoadByTokenSuccess(new());
        stage.Game.StepSeconds(1);
        popup.OnClickClose();
        stage.Game.StepSeconds(1);
        Assert.False(stage.Popups.HasOpenOrPendingPopups());
    }

    [Fact]
    public void SettingsCountAtOnce()
    {
        var account = StartedGame.Get<PlayerAccountService>();
        var popup = Open<SettingsPopup>();
        // Both sounds are on at the start: the first round of clicks turns them off, the second on
        // again. The account is read without a step between, as the change must count at once.
        foreach (var isOn in new[] { false, true })
        {
            popup.Node.GetAllInChildren<Toggle>().ForEach(stage.Click);
            Assert.Equal((isOn, isOn), (account.GetSettingsBGMActive(), account.GetSettingsSFXActive()));
        }

        popup.Node.GetInChildren<Slider>()!.Value = 1;
        Assert.Equal(1, account.GetQualityLevel());
        Assert.Contains(TextsOf(popup), text => text.Contains(StartedGame.Get<SavegameService>().UserData.SupportKey!));
    }

    [Fact]
    public void LinksInErrorsLeadToTheSupportAndNowhereElse()
    {
        var player = StartedGame.Get<SavegameService>().UserData.SupportKey;
        stage.Popups.OpenPopup<ErrorPopup, ErrorPopupData>(new() { DisplayText = "<a href=\"https://elsewhere.example\">Here</a>" });
        stage.Game.StepSeconds(1);
        stage.Click(stage.Popups.Get<ErrorPopup>()!.Node.GetAllInChildren<Label>().Single(label => label.Text.Contains("Here")));

        // The address in the message is dropped and the support page opened with the player's
        // SupportKey. Comparing the whole list also rules out a second page.
        Assert.Equal([$"https://support.pelorin.example/en/reports/163?user={player}"], OpenedPages);
    }

    [Theory]
    [InlineData(1, "https://support.pelorin.example/en/app_feedback/163")]
    [InlineData(4, "https://store.pelorin.example/details?id=com.vostrel.pelorin")]
    public void FewStarsLeadToTheMakersAndManyToTheStore(int star, string page)
    {
        var popup = Open<EvaluationPopup>();
        var confirm = popup.Node.GetAllInChildren<PLButton>().Single(button => button.IsMainChoice);
        // With no star chosen, confirming must do nothing.
        stage.Click(confirm);
        Assert.Empty(OpenedPages);

        stage.Click(popup.Node.GetAllInChildren<Toggle>()[star]);
        // The index counts from 0 and a star lights those before it: index 1 gives two stars and
        // leads to feedback, index 4 gives five and leads to the store.
        Assert.Equal(star + 1, popup.Node.GetAllInChildren<Toggle>().Count(toggle => toggle.IsOn));
        stage.Click(confirm);
        Assert.Equal([page], OpenedPages);
        Assert.True(StartedGame.Get<PlayerAccountService>().GetRatingGiven());
    }

    [Fact]
    public void WhatTellsOfALostConnectionGoesWhenTheNetworkIsBack()
    {
        var network = stage.Game.Runtime.Platform.Network;
        network.Override = Reachability.None;
        Bootstrap.ShowNoInternetPopup();
        var popup = Open<ConnectionErrorPopup>();
        Assert.True(popup.IsOpen);

        // Nobody touches the popup; the return of the network alone has to close it.
        network.Override = Reachability.LocalNetwork;
        stage.Game.StepSeconds(1);
        Assert.False(stage.Popups.HasOpenPopups());
    }

    [Fact]
    public void ASuspendedPlayerCantPlayOnBeforeTheSuspensionEnds()
    {
        var savegame = StartedGame.Get<SavegameService>();
        var network = stage.Game.Runtime.Platform.Network;
        savegame.OnReply(new() { Blocked = true }, TestClock.UtcNow);
        // With a connection the popup would normally go by itself, and without one it would be
        // there anyway. The suspension must hold it open in both cases, against the back key and
        // CloseAllPopups.
        foreach (var reachability in new[] { Reachability.LocalNetwork, Reachability.None })
        {
            network.Override = reachability;
            stage.Game.StepSeconds(1);
            stage.Strike(Key.Escape);
            stage.Popups.CloseAllPopups();
            stage.Game.StepSeconds(1);
            Assert.True(stage.Popups.Get<ConnectionErrorPopup>() is { IsOpen: true });
        }

        network.Override = Reachability.LocalNetwork;
        // The connection is already back, so this reply without Blocked is what lets the popup go.
        savegame.OnReply(new(), TestClock.UtcNow);
        stage.Game.StepSeconds(1);
        Assert.False(stage.Popups.HasOpenPopups());
    }

    [Fact]
    public void APlayerWhoseProgressCantBeSavedIsToldOnce()
    {
        // Nothing can be written where a folder stands in the way.
        var data = stage.Game.Runtime.Platform.Data;
        // The folder has the name of the file that is written first. The one inside keeps it from
        // being empty, so a plain delete can't clear it away either.
        Directory.CreateDirectory(data.PathOf("offlineData.wtf.unfinished/full"));
        Play(coins: 1);
        stage.Look("not-saved");
        var popup = stage.Popups.Get<ErrorTextPopup>()!;
        Assert.Contains(TextsOf(popup), text => text.Contains(data.PathOf("")));

        stage.Click(popup.Node.GetInChildren<PLButton>()!);
        // Another amount of coins gives a second save something to write. It fails as well, but
        // must not bring the popup again.
        Play(coins: 2);
        Assert.False(stage.Popups.HasOpenPopups());

        void Play(int coins)
        {
            StartedGame.Get<PlayerAccountService>().SetPlayerCoins(coins);
            StartedGame.Get<PlayerAccountService>().Save();
            stage.Game.StepSeconds(1);
        }
    }

    /// <summary>While a scene loads nobody would see the question, and it would stand before the next level.</summary>
    [Fact]
    public void TheBackKeyAsksWhetherToCloseTheGameWhereThePlayerSeesIt()
    {
        stage.Strike(Key.Escape);
        stage.Game.StepSeconds(0.25);
        Assert.True(stage.Popups.Get<AllowCancelPopup>()!.IsOpen);
        // The second stroke answers the question by closing it, so that the loop below starts
        // without popups.
        stage.Strike(Key.Escape);
        stage.Game.StepSeconds(1);

        StartedGame.Get<PelorinSceneService>().ChangeScene(SceneNames.Minigame);
        // Strikes the key in each round until the new scene is there. The loop ends only because
        // Strike also moves the game on.
        while (stage.Game.SceneName != SceneNames.Minigame)
        {
            stage.Strike(Key.Escape);
            Assert.False(stage.Popups.HasOpenPopups());
        }
    }

    [Fact]
    public void AQuestionThatMustBeAnsweredStays()
    {
        var answers = 0;
        stage.Popups.OpenPopup<AllowCancelPopup, AllowCancelPopupData>(new() { AllowAction = () => answers++, CanClose = false });
        stage.Game.StepSeconds(1);
        stage.Strike(Key.Escape);
        stage.Strike(Key.Enter);
        stage.Game.StepSeconds(1);

        // Enter runs AllowAction once, yet the popup stays: with CanClose false neither the back
        // key nor the answer closes it.
        Assert.Equal((1, true), (answers, stage.Popups.HasOpenPopups()));
    }

    [Fact]
    public void AnIntroductionIsReadPageByPageAndNeverComesAgain()
    {
        var level = new PopupStage(SceneNames.Minigame);
        level.Popups.OpenPopup<TutorialPopup, TutorialPopupData>(new() { TutorialData = new("magnets", 2) });
        level.Game.StepSeconds(1);
        var popup = level.Popups.Get<TutorialPopup>()!;
        // Two pages, counted from 0. Enter leads on from the first, and on the last, where the
        // button reads differently, it closes the popup.
        foreach (var (page, button) in new[] { (0, "Next"), (1, "Got it!") })
        {
            Assert.Contains(TextsOf(popup), text => text.Contains($"content_magnets_{page}"));
            Assert.Contains(button, TextsOf(popup));
            level.Strike(Key.Enter);
            level.Game.StepSeconds(0.3);
        }

        level.Game.StepSeconds(1);
        Assert.False(level.Popups.HasOpenPopups());
        // Having been read is kept under the identifier from TutorialData, not for each page.
        Assert.Contains("magnets", StartedGame.Get<PlayerAccountService>().GetTutorialIdentifiers());
    }

    private static IEnumerable<string> TextsOf(PopupBase popup) => popup.Node.GetAllInChildren<Label>().Select(label => label.Text);

    /// <summary>
    /// Only for popups that need no data; the others are opened by the tests themselves.
    /// </summary>
    private T Open<T>() where T : PopupBase
    {
        stage.Popups.OpenPopup<T>();
        stage.Game.StepSeconds(1);
        return stage.Popups.Get<T>()!;
    }
}
