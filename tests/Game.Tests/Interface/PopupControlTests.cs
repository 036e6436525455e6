/*
 * Opens a range of popups and leaves them again by mouse click, by touch and by keyboard, in three
 * window shapes. The test runs the list of openings once per kind of input, all on one stage.
 * After an opening, LeaveAll looks for the way out of the current popup and uses it until nothing
 * is open or pending. That empties the stage for the next opening.
 */
namespace Pelorin.Tests.Ui;

/// <summary>The player gets through every popup with the mouse alone, with a finger alone, and with the keyboard alone.</summary>
public sealed class PopupControlTests
{
    private readonly PopupStage stage = new();
    private readonly Action[] openings;

    /// <summary>
    /// The lambdas need the stage field, so the list is filled in the constructor. They create
    /// their data when called, so each round gets fresh data.
    /// </summary>
    public PopupControlTests() => openings =
    [
        () => stage.Popups.OpenPopup<AllowCancelPopup, AllowCancelPopupData>(new() { AllowAction = () => { }, CancelAction = () => { } }),
        () => stage.Popups.OpenPopup<ErrorTextPopup, ErrorTextPopupData>(new() { AllowAction = () => { } }),
        () => stage.Popups.OpenPopup<ErrorPopup, ErrorPopupData>(new() { DisplayText = "Oh no" }),
        () => stage.Popups.OpenPopup<SettingsPopup>(),
        () => stage.Popups.OpenPopup<TransferPopup>(),
        () => stage.Popups.OpenPopup<EvaluationPopup>(),
        () => stage.Popups.OpenPopup<TutorialPopup, TutorialPopupData>(new() { TutorialData = new("stones", 1) }),
        () => stage.Popups.ShowSimplePopup(new() { Buttons = [new SubmitButtonData()], Uncloseable = true }),
        () => stage.Popups.OpenPopup<BuyLifePopup, BuyLifePopupData>(new() { LifeAmount = 1 }),
        () => StartedGame.Get<RewardService>().GiveLootboxWithoutRewardPopup(RewardType.HeartBox, 1),
        () => StartedGame.Get<SDKConsentService>().ShowConsentPopup(),
    ];

    [Theory]
    [InlineData(1080, 1920)]
    [InlineData(1920, 1080)]
    [InlineData(700, 700)]
    public void EveryPopupCanBeLeft(int width, int height)
    {
        stage.Game.Runtime.Screen.Resize(width, height);
        // Three kinds of input times eleven openings make 33 rounds per window shape.
        foreach (var use in new Action<Button>[] { stage.Click, stage.Touch, UseKeyboard })
        {
            foreach (var open in openings)
            {
                open();
                LeaveAll(use);
            }
        }
    }

    /// <summary>What is opened by leaving it, too.</summary>
    private void LeaveAll(Action<Button> use)
    {
        // A popup may bring up others when it is left. Up to three are followed, with popups at 0,
        // 1 and 2; a fourth fails the test.
        for (var popups = 0; stage.Popups.HasOpenOrPendingPopups(); popups++)
        {
            var popup = stage.Popups.GetModule().CurrentPopup!;
            // The popup gets a second to open before its button is used, and the three seconds
            // afterwards let it close and any successor appear.
            stage.Game.StepSeconds(1);
            Assert.True(popups < 3, $"{use.Method.Name} doesn't get the player out of {popup.Node.Name}.");
            use(FindWayOut(popup.Node));
            stage.Game.StepSeconds(3);
        }
    }

    private void UseKeyboard(Button button)
    {
        // Tab is struck until the button has the focus, or not at all if it has it already. After
        // 20 strikes without success the test fails instead of going round for ever.
        for (var strikes = 0; stage.Game.Runtime.Focus.Owner != button; strikes++)
        {
            Assert.True(strikes < 20, $"Tab does not lead to {button.Node.Name}.");
            stage.Strike(Key.Tab);
        }

        stage.Strike(Key.Enter);
    }

    /// <summary>The cross, or else the main button.</summary>
    private static Button FindWayOut(Node popup)
    {
        var buttons = popup.GetAllInChildren<Button>();
        // Without a button named close, exactly one button must be the main choice, or Single
        // throws. In that case each button looked at needs a PLButton beside it.
        return buttons.Find(button => button.Node.Name == "close") ?? buttons.Single(button => button.Node.Get<PLButton>()!.IsMainChoice);
    }
}
