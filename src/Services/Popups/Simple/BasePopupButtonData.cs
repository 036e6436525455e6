namespace Vostrel.Services.Popups;

public abstract class BasePopupButtonData
{
    public string Text { get; set; } = "";

    internal virtual string Caption => Text;

    public Action<IPopup>? OnClicked { get; set; }

    public bool ClosesPopup { get; set; } = true;

    /// <summary>Seconds that the player has to wait, and to read, before the button can be used.</summary>
    public float LockTime { get; set; }

    /// <summary>It can be used only once.</summary>
    public bool DisableOnClick { get; set; } = true;
}
