/*
 * Builds the four pages of the consent popup as columns of one frame: start, switches, age and the
 * answer to players who are too young. BuildLayout makes them all at once and keeps each card in a
 * field; ShowPage then has exactly one of them active. AddGroup fills sdkToggles, whose rows
 * supply the answers that are stored on confirming. ShowTexts puts in the words at each opening,
 * so BuildLayout has to have run before.
 */
namespace Vostrel.Services.SdkConsent;

public sealed partial class SDKAndroidDefaultPopup
{
    private readonly List<SDKToggleHelper> sdkToggles = [];
    private Label titleText = null!;

    private UiNode startView = null!;
    private Label contentText = null!;
    private PLButton okButton = null!;
    private PLButton configureButton = null!;

    private UiNode configureView = null!;
    private Label highlightText = null!;
    private Label dataLabel = null!;
    private Label adsLabel = null!;
    private Label necessaryText = null!;
    private Label selectAllText = null!;
    private Toggle allToggle = null!;
    private PLButton infoButton = null!;
    private PLButton okButtonConfigure = null!;

    private UiNode ageView = null!;
    private Label ageLabel = null!;
    private Label ageInputText = null!;
    private InputField ageInput = null!;
    private PLButton ageButton = null!;

    private UiNode responseView = null!;
    private Label responseText = null!;
    private PLButton responseButton = null!;

    protected internal override void BuildLayout(PopupFrame frame)
    {
        frame.AddDog("eyes-open", "muzzle-smile");
        titleText = frame.AddRibbon(ButtonColor.Teal);
        frame.AddPaws();
        BuildStart(frame.AddColumn());
        BuildConfigure(frame.AddColumn(spacing: 24));
        BuildAge(frame.AddColumn());
        BuildResponse(frame.AddColumn());
    }

    private void BuildStart(PopupSection page)
    {
        startView = page.Card;
        contentText = page.AddText(42);
        var buttons = page.AddRow();
        configureButton = buttons.AddButton(ButtonColor.Teal, OnAndroidConfigureButtonClicked);
        okButton = buttons.AddButton(ButtonColor.Green, OnAndroidOKButtonClicked);
    }

    private void BuildConfigure(PopupSection page)
    {
        configureView = page.Card;
        highlightText = page.AddText(38);
        var tray = page.AddInset(spacing: 14);
        // An SDK that the game carries has to be named in one of these two calls: without a row,
        // confirming stores no answer for it, and AndroidPopupNeedsToBeDisplayed stays true as
        // long as none exists.
        dataLabel = AddGroup(
            tray, SDKIdentifier.Adjust, SDKIdentifier.EngineAnalytics, SDKIdentifier.GooglePlayGamesSDK, SDKIdentifier.GoogleFirebase);
        adsLabel = AddGroup(tray, SDKIdentifier.EngineAds, SDKIdentifier.GoogleAdmob);
        necessaryText = tray.AddText(34);

        var all = page.AddRow(spacing: 20);
        selectAllText = all.AddText(42);
        selectAllText.Alignment = new(1, 0.5f);
        allToggle = all.Looks.TickBox.Build(all.Card, "all");
        // A tap here reaches the rows through Choose, while ShowWhetherAllAreOn sets this box
        // silently when a single row changes.
        allToggle.Changed += OnAndroidToggleAllButtonClicked;
        PLButton.AddTo(allToggle);

        var buttons = page.AddRow();
        infoButton = buttons.AddButton(ButtonColor.Teal, OnAndroidInfoButtonClicked);
        okButtonConfigure = buttons.AddButton(ButtonColor.Green, OnAndroidOKButtonClicked);
    }

    /// <summary>A title over those of one kind that the game carries. Without any it is not shown.</summary>
    private Label AddGroup(PopupSection tray, params SDKIdentifier[] identifiers)
    {
        var title = tray.AddText(42);
        // Intersect keeps the order given in the call and drops repeats: if only GoogleAdmob of
        // the ads is carried, one row follows the title; if neither is, the title is switched off.
        var carried = identifiers.Intersect(SDKConsentService.GetSDKsInProject()).ToArray();
        title.Node.Active = carried.Length > 0;
        sdkToggles.AddRange(carried.Select(identifier => new SDKToggleHelper(tray, identifier, ShowWhetherAllAreOn)));
        return title;
    }

    private void BuildAge(PopupSection page)
    {
        ageView = page.Card;
        ageLabel = page.AddText(42);
        ageInputText = page.AddText(50);
        ageInput = (page.Looks.Field with { Alignment = 0.5f }).Build(page.Card, "age", new(260, 120));
        ageInput.DigitsOnly = true;
        // Three digits reach 999 at most, which fits the int that OnAgeConfirmed parses.
        ageInput.MaximumLength = 3;
        // ShowPage hides the ok button while the field is empty, so typing has to run it again to
        // bring the button up.
        ageInput.Changed += _ => ShowPage();
        ageInput.EditingEnded += OnAgeWritten;
        ageButton = page.AddMainButton(OnAgeConfirmed);
    }

    private void BuildResponse(PopupSection page)
    {
        responseView = page.Card;
        responseText = page.AddText(46);
        // Quitting is all that this page offers, since OnClickClose does nothing.
        responseButton = page.AddMainButton(Runtime.Quit);
    }

    private void ShowTexts()
    {
        titleText.Text = Translate("title");
        contentText.Text = Translate("content");
        okButton.Text = okButtonConfigure.Text = ageButton.Text = responseButton.Text = Translate("ok");
        configureButton.Text = Translate("configure");
        highlightText.Text = Translate("highlight");
        // Null hides the line, but an empty list shows it, just as OnBeforeOpen then starts with
        // the switches.
        highlightText.Node.Active = Data.SdksToHighlight != null;
        dataLabel.Text = Translate("data");
        adsLabel.Text = Translate("ads");
        necessaryText.Text = Translate("necessary");
        selectAllText.Text = Translate("select_all");
        infoButton.Text = Translate("info");
        ageLabel.Text = Translate("age_label");
        ageInputText.Text = Translate("age_enter");
        responseText.Text = Translate("age_response");
    }

    /// <summary>
    /// Translate("ok") looks up "popup_consent_ok".
    /// </summary>
    private static string Translate(string name) => LocaUtilities.GetTranslation("popup_consent_" + name);
}
