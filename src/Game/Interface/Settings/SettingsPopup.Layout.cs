/*
 * Builds the settings from top to bottom: switches and slider in an inset, then the page buttons,
 * the deletion button and a line of facts. Handlers are attached here, while texts and current
 * values come only with OnBeforeOpen. AddSetting and AddPage give each row and button the same
 * shape, and the parts needed later are kept in fields.
 */
namespace Pelorin.UI.Popups;

public sealed partial class SettingsPopup
{
    private Label titleText = null!;
    private Label bgmText = null!;
    private Label sfxText = null!;
    private Label qualityText = null!;
    private Label factsText = null!;
    private Toggle bgmToggle = null!;
    private Toggle sfxToggle = null!;
    private Slider qualitySlider = null!;
    private PLButton supportButton = null!;
    private PLButton transferButton = null!;
    private PLButton dataButton = null!;
    private PLButton dataPrivacyButton = null!;
    private PLButton termsButton = null!;
    private PLButton imprintButton = null!;
    private PLButton deletionButton = null!;

    protected internal override void BuildLayout(PopupFrame frame)
    {
        titleText = frame.AddRibbon(ButtonColor.Teal);
        frame.AddCloseButton(OnClickClose);
        AddControls(frame.AddInset());
        AddPages(frame.AddColumn(spacing: 20));
        // The service is fetched while the layout is built, and the button keeps that instance for
        // its clicks.
        deletionButton = frame.AddQuietButton(Deletion.OpenDefaultPopup);
        factsText = frame.AddText(30);
    }

    private void AddControls(PopupSection tray)
    {
        var music = AddSetting(tray, "music", out bgmText);
        bgmToggle = tray.Looks.Switch.Build(music, "switch");
        bgmToggle.Changed += ToggleBGM;
        PLButton.AddTo(bgmToggle);
        var sounds = AddSetting(tray, "sound", out sfxText);
        sfxToggle = tray.Looks.Switch.Build(sounds, "switch");
        sfxToggle.Changed += ToggleSFX;
        PLButton.AddTo(sfxToggle);
        var quality = AddSetting(tray, "star", out qualityText);
        qualitySlider = tray.Looks.Slider.Build(quality, "slider", 260);
        // The value serves as an index into the quality levels, so it must not stop between two of
        // them.
        qualitySlider.WholeNumbers = true;
        qualitySlider.Changed += ChangeQuality;
    }

    /// <summary>
    /// Returns the card of the row, so that the caller can put its switch or slider next to the
    /// icon and label.
    /// </summary>
    private static UiNode AddSetting(PopupSection tray, string icon, out Label text)
    {
        var row = tray.AddRow(spacing: 24);
        var sign = row.AddPicture(new(76), Art.Find("interface/badges/teal")).Node;
        Icon.AddTo(sign, icon, inset: 10);
        text = row.AddText(48);
        text.Alignment = new(0, 0.5f);
        return row.Card;
    }

    /// <summary>Pages that this edition of the game does not have get no button.</summary>
    private void AddPages(PopupSection column)
    {
        var help = column.AddRow(spacing: 20);
        supportButton = AddPage(help, SupportSite.OpenReport, Addresses.SupportUrl, new(394, 126));
        // Opens a popup instead of a web page, so it has no address; null passes the check in
        // AddPage and the button stays visible.
        transferButton = AddPage(help, OnTransferButtonPressed, null, new(394, 126));

        // Three of these with two gaps of 20 make 808, as wide as the two buttons of 394 with one
        // gap above.
        var small = new Vector2(256, 100);
        var law = column.AddRow(spacing: 20);
        dataButton = AddPage(law, () => Open(Addresses.PrivacyUrl), Addresses.PrivacyUrl, small);
        termsButton = AddPage(law, () => Open(Addresses.TermsUrl), Addresses.TermsUrl, small);
        imprintButton = AddPage(law, () => Open(Addresses.ImprintUrl), Addresses.ImprintUrl, small);
        dataPrivacyButton = AddPage(column, () => Open(Addresses.AnalyticsPrivacyUrl), Addresses.AnalyticsPrivacyUrl, small);
    }

    private static PLButton AddPage(PopupSection row, Action clicked, string? address, Vector2 size)
    {
        var button = row.AddButton(ButtonColor.Teal, clicked, size, textShare: 0.34f);
        // A hidden button is still built and returned, so SetupLabels can set its text without a
        // check. Visibility is decided here once, whereas the click handlers read the address
        // anew.
        button.Node.Active = address != "";
        return button;
    }
}
