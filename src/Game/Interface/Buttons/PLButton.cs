/// <summary>What makes a button one of this game: it clicks, and it jumps in with its popup.</summary>
public sealed class PLButton : Component, IClickHandler
{
    private PopupBase? popup;
    private double usedAt = double.NegativeInfinity;

    public required Button Button { get; init; }

    /// <summary>The sound of the popup follows, so its own is a small one.</summary>
    public bool OpensPopup { get; init; }

    /// <summary>It jumps in on its own, not with the others of its popup.</summary>
    public bool CustomOpenAnimation { get; init; }

    /// <summary>What the Enter key does where nothing else is marked.</summary>
    public bool IsMainChoice { get; init; }

    /// <summary>It buys something.</summary>
    public bool IsPrice { get; init; }

    public string? Text
    {
        set => Button.Caption!.Text = value;
    }

    public static PLButton AddTo(Button button, bool opensPopup = false, bool isMainChoice = false, bool isPrice = false) =>
        button.Node.Add(new PLButton { Button = button, OpensPopup = opensPopup, IsMainChoice = isMainChoice, IsPrice = isPrice });

    public void ButtonOpenAnimation() => Node.PunchScale(0.05f, 0.4f, vibrato: 6, elasticity: 0.6f);

    /// <summary>A button that is switched off refuses a tap, unless that very tap or double click has switched it off.</summary>
    public void PlaySound()
    {
        var isRefused = !Button.Interactable && Clock.SeenNow - usedAt > DoubleClickShield.DoubleClickSeconds;
        ServiceManager.GetService<PLAudioService>().PlayUISound(
            isRefused ? SoundEnum.ButtonDeny : OpensPopup ? SoundEnum.ButtonPressGeneric : SoundEnum.ButtonAccept);
    }

    /// <summary>Also a button that is switched off answers a tap.</summary>
    void IClickHandler.OnClick(PointerEvent pointer)
    {
        if (!Button.Interactable)
        {
            PlaySound();
        }
    }

    protected override void Created()
    {
        Button.Clicked += AcceptTap;
        if (CustomOpenAnimation)
        {
            ButtonOpenAnimation();
            return;
        }

        popup = Node.GetInAncestors<PopupBase>();
        popup?.EventOpenButtons += ButtonOpenAnimation;
    }

    /// <summary>Popups are used again, with other rows and buttons.</summary>
    protected override void Destroyed() => popup?.EventOpenButtons -= ButtonOpenAnimation;

    private void AcceptTap()
    {
        usedAt = Clock.SeenNow;
        PlaySound();
    }
}
