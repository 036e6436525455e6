namespace Vostrel.Services.SdkConsent;

/// <summary>One of those who want to follow, and whether they may.</summary>
internal sealed class SDKToggleHelper
{
    private readonly Label label;
    private readonly Toggle toggle;

    public SDKToggleHelper(PopupSection section, SDKIdentifier identifier, Action changed)
    {
        SdkIdentifier = identifier;
        var row = section.AddRow(spacing: 20);
        label = row.AddText(38);
        label.Alignment = new(0, 0.5f);
        label.Text = identifier.ToString();
        toggle = row.Looks.Switch.Build(row.Card, "switch");
        toggle.Changed += _ => changed();
        PLButton.AddTo(toggle);
    }

    public SDKIdentifier SdkIdentifier { get; }

    public bool IsOn => toggle.IsOn;

    /// <summary>The game can't do without some of them.</summary>
    public bool CanBeChosen => toggle.Interactable;

    private static SDKConsentService Consent => ServiceManager.GetService<SDKConsentService>();

    /// <summary>The first time all are on; what comes with a later version of the game has to be switched on.</summary>
    public void Setup(bool isHighlighted)
    {
        label.Style = label.Style with { Color = isHighlighted ? Looks.Accent : Looks.OnCream };
        toggle.SetSilently(!Consent.WasUserAskedForConsentBefore() || Consent.HasUserAllowedToTrack(SdkIdentifier));
        toggle.Interactable = !SDKConsentService.IsNecessary(SdkIdentifier);
    }

    public void Choose(bool isOn)
    {
        if (CanBeChosen)
        {
            toggle.SetSilently(isOn);
        }
    }
}
