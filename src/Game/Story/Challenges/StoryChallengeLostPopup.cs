/*
 * Offers more time for diamonds when a challenge has run out, or only its end if it was extended
 * before. Opening reads price and state afresh; buying stores the extension in the account,
 * restarts the service's countdown and closes the popup. Closing asks boughtExtension whether to
 * give up the challenge, so that field has to be set before Close is called.
 */
namespace Pelorin.UI.Popups;

/// <summary>Time is up. The player can buy more of it, once; closing the popup in any other way ends the challenge.</summary>
public sealed class StoryChallengeLostPopup : PopupBase
{
    private Label headerText = null!;
    private Label contentText = null!;
    private Label extendText = null!;
    private PriceButton extendButton = null!;
    private PLButton endButton = null!;
    /// <summary>
    /// Read once per opening, so that the price on the button is the one that TryBuy is given.
    /// </summary>
    private int cost;
    private bool boughtExtension;

    public override bool ShowsCurrencies => true;

    private static StoryChallengeService Challenges => ServiceManager.GetService<StoryChallengeService>();

    protected internal override void BuildLayout(PopupFrame frame)
    {
        frame.AddDog("eyes-sad", "muzzle-sad");
        headerText = frame.AddRibbon();
        frame.AddPaws();
        frame.AddCloseButton(OnClickClose);
        var watch = (UiNode)frame.AddPicture(new(250), Art.Find("presents/stopwatch")).Node;
        watch.Add<AnimationMachine>().AddState("ringing", new Clip(2.4f).Loop()
            .Rotation(watch, (0, 0), (0.08f, 9), (0.16f, -9), (0.24f, 8), (0.32f, -8), (0.4f, 6), (0.48f, -6), (0.6f, 0)));
        frame.TurnPage();
        contentText = frame.AddText();
        extendText = frame.AddText(48, FontWeight.ExtraBold);
        extendText.Style = extendText.Style with { Color = Looks.Accent };
        var row = frame.AddMainRow();
        extendButton = new(row, ButtonColor.Green, ExtendButtonClicked, PopupSection.MainButtonSize);
        endButton = row.AddButton(ButtonColor.Green, OnClickClose, PopupSection.MainButtonSize);
    }

    protected override void OnBeforeOpen()
    {
        var constants = ServiceManager.GetService<ConfigWrapper>().GetGameConstantTemplate();
        cost = constants.StoryChallengeExtensionCost;
        // A purchase left over from an earlier opening would keep OnBeforeClose from giving up the
        // challenge.
        boughtExtension = false;
        var wasExtended = ServiceManager.GetService<PlayerAccountService>().GetStoryChallengeprogress().ExtensionBought;
        headerText.Text = LocaUtilities.GetTranslation("popup_storychallenge_lost_header");
        contentText.Text = LocaUtilities.GetTranslation(wasExtended ? "popup_storychallenge_lost_again" : "popup_storychallenge_lost_content");
        endButton.Text = LocaUtilities.GetTranslation("popup_storychallenge_lost_end");
        // One of the two buttons shows: the purchase before an extension, the end after it.
        extendText.Node.Active = extendButton.Node.Active = !wasExtended;
        endButton.Node.Active = wasExtended;
        extendText.Text = LocaUtilities.GetTranslationFormated("popup_storychallenge_lost_extend", constants.StoryChallengeExtension);
        extendButton.Show(CurrencyType.Diamonds, cost);
    }

    protected override void OnBeforeClose()
    {
        // Giving up puts the challenge among the tried ones without a reward, so it is not offered
        // again.
        if (!boughtExtension && ServiceManager.HasService<StoryChallengeService>())
        {
            Challenges.GiveUp();
        }
    }

    private void ExtendButtonClicked()
    {
        var account = ServiceManager.GetService<PlayerAccountService>();
        // The account has to hold the extension before the service hears of it, since the
        // countdown works out its new end from there. If nothing was bought, the popup stays open.
        boughtExtension = ServiceManager.GetService<CurrencyService>().TryBuy(CurrencyType.Diamonds, cost, account.IncreaseStoryChallengeExtendAmount);
        if (boughtExtension)
        {
            Challenges.ExtensionBought();
            Close();
        }
    }
}
