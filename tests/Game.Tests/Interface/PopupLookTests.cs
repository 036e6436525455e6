/*
 * Brings popups into the states worth seeing and passes each to Look under a name of its own. The
 * tests open them with OpenPopup or ShowSimplePopup, or through the code that shows them in the
 * game, such as Bootstrap and the savegame service. Where a popup has several states, one test
 * walks through them on the same instance, so the order of its steps matters. Actions in the data
 * are empty where the picture, and not the answer, is the point.
 */
using System.Globalization;

namespace Pelorin.Tests.Ui;

/// <summary>Every popup with its longest usual texts, at every shape of window.</summary>
public sealed class PopupLookTests
{
    private readonly PopupStage stage = new();

    [Theory]
    [InlineData(DogHeadType.None)]
    [InlineData(DogHeadType.Happy)]
    [InlineData(DogHeadType.Sad)]
    public void Question(DogHeadType mood)
    {
        // The mood also picks the extras, so three cases cover the mixes: None has the cross but
        // no icon, Happy the icon but no cross, and Sad has both.
        stage.Popups.OpenPopup<AllowCancelPopup, AllowCancelPopupData>(new()
        {
            HeaderText = "popup_close_game_title".Translate(),
            ContentText = "popup_close_game_content".Translate(),
            AllowText = "popup_close_game_close_popup_button".Translate(),
            CancelText = "popup_close_game_close_game_button".Translate(),
            AllowAction = () => { },
            CancelAction = () => { },
            DogHeadType = mood,
            Icon = mood == DogHeadType.None ? null : "Heart",
            ShowCloseButton = mood != DogHeadType.Happy,
        });
        stage.Look($"question-{mood}".ToLowerInvariant());
    }

    [Fact]
    public void NoInternet()
    {
        // The network is cut before the popup is shown, so that the popup finds it that way from
        // the start.
        stage.Game.Runtime.Platform.Network.Override = Reachability.None;
        Bootstrap.ShowNoInternetPopup();
        stage.Look("no-internet");
    }

    /// <summary>With everything that it can have.</summary>
    [Fact]
    public void ErrorText()
    {
        stage.Popups.OpenPopup<ErrorTextPopup, ErrorTextPopupData>(new()
        {
            HeaderText = "popup_error_title".Translate(),
            ContentText = "popup_error_content".Translate(),
            AllowText = "connection_error_popup_retry".Translate(),
            CancelText = "popup_close_game_close_game_button".Translate(),
            AllowAction = () => { },
            CancelAction = () => { },
        });
        stage.Look("error-text");
    }

    [Fact]
    public void NoConnection()
    {
        stage.Game.Runtime.Platform.Network.Override = Reachability.None;
        stage.Popups.OpenPopup<ConnectionErrorPopup>();
        stage.Look("connection-none");
    }

    [Theory]
    [InlineData("maintenance", true, false)]
    [InlineData("blocked", false, true)]
    public void Refused(string reason, bool isMaintained, bool isBlocked)
    {
        // No popup is opened here: the reply is handed to the service as if it had just arrived,
        // and the service has to bring up the popup itself.
        StartedGame.Get<SavegameService>().OnReply(new() { Maintenance = isMaintained, Blocked = isBlocked }, TestClock.UtcNow);
        stage.Look("connection-" + reason);
    }

    [Fact]
    public void Error()
    {
        // The link markup is part of the text, so the picture shows how a link sits within a
        // sentence.
        stage.Popups.OpenPopup<ErrorPopup, ErrorPopupData>(new()
        {
            DisplayText = "The payment did not go through. Please <a href=\"https://elsewhere.example\">tell us about it</a>.",
        });
        stage.Look("error");
    }

    [Fact]
    public void Settings()
    {
        stage.Popups.OpenPopup<SettingsPopup>();
        stage.Look("settings");
    }

    [Fact]
    public void Transfer()
    {
        stage.Popups.OpenPopup<TransferPopup>();
        stage.Look("transfer");
        // Enter is struck without any input having been typed, which leads to the picture of the
        // invalid entry.
        stage.Strike(Key.Enter);
        stage.Look("transfer-invalid");

        var popup = stage.Popups.Get<TransferPopup>()!;
        // From here on the states are set directly on the popup, so no request has to be made or
        // answered.
        popup.SetState(TransferPopupState.Wait);
        stage.Look("transfer-wait");
        popup.OnEventLoadByTokenFailed("There is no other game to move here.");
        stage.Look("transfer-failed");
        // A failure without a message is a case of its own and gets its own picture beside the one
        // with a message.
        popup.OnEventLoadByTokenFailed(null);
        stage.Look("transfer-unanswered");
        popup.OnEventLoadByTokenSuccess(new());
        stage.Look("transfer-done");
    }

    /// <summary>Swedes write a minus in their own way, which is no part of any text's name.</summary>
    [Fact]
    public void Rating()
    {
        // This has to come before the popup opens, so that numbers it formats with the current
        // culture take the Swedish minus, U+2212, instead of the hyphen.
        CultureInfo.CurrentCulture = CultureInfo.GetCultureInfo("sv-SE");
        stage.Popups.OpenPopup<EvaluationPopup>();
        stage.Look("rating");
        // The loop takes 1, 3 and 5 stars, which are the toggles at 0, 2 and 4. The clicks follow
        // one another on the same popup, so each picture starts from the rating before it.
        for (var stars = 1; stars <= 5; stars += 2)
        {
            stage.Popups.Get<EvaluationPopup>()!.Node.GetAllInChildren<Toggle>()[stars - 1].Click();
            stage.Look($"rating-{stars}");
        }
    }

    [Theory]
    [InlineData("dynamite")]
    [InlineData("paintbucket")]
    [InlineData("colorbomb")]
    [InlineData("bones")]
    [InlineData("carpet")]
    [InlineData("ice")]
    [InlineData("rocks")]
    [InlineData("rounds")]
    public void Tutorial(string lesson)
    {
        // The lesson names both the data and the picture, so one case gives one picture, such as
        // tutorial-ice.
        stage.Popups.OpenPopup<TutorialPopup, TutorialPopupData>(new() { TutorialData = new(lesson, 1) });
        stage.Look("tutorial-" + lesson);
    }

    [Fact]
    public void TutorialWithMorePages()
    {
        // The same lesson as in the first case above, but with 2 in place of 1, for the look with
        // more pages.
        stage.Popups.OpenPopup<TutorialPopup, TutorialPopupData>(new() { TutorialData = new("dynamite", 2) });
        stage.Look("tutorial-pages");
    }

    [Fact]
    public void Simple()
    {
        // Three kinds of button side by side, the last with a sprite tag in its counter text.
        stage.Popups.ShowSimplePopup(new()
        {
            Header = "What shall we do?",
            Description = "The dog wants to go for a walk, the cat wants to sleep, and the parrot wants to talk about it.",
            Buttons =
            [
                new SubmitButtonData { Text = "Walk" },
                new DeclineButtonData { Text = "Later" },
                new ValueButtonData { Text = "Treats", CounterText = "<sprite=1> 120" },
            ],
        });
        stage.Look("simple");
        // The first popup goes at once, without waiting for an animation, so that the second is
        // not opened while it is still there.
        stage.Popups.Get<SimplePopup>()!.ForceCloseInstant();
        // The second one combines what the first lacks: a button with a lock time, a button with a
        // picture, and no way to close it.
        stage.Popups.ShowSimplePopup(new()
        {
            Header = "One moment, please",
            Description = "Read this first.",
            Buttons = [new SubmitButtonData { LockTime = 5 }, new ValueButtonData { Text = "120", Sprite = Art.Find("Sprites/SoftCurrency") }],
            Uncloseable = true,
        });
        stage.Look("simple-locked");
    }
}
