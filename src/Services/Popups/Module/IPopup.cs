namespace Vostrel.Modules.PopupModule;

/// <summary>What the module asks of everything that it puts on the screen. It is a component at the top of its nodes.</summary>
public interface IPopup
{
    event Action<IPopup>? EventClosed;

    int? Layer { get; set; }

    Node Node { get; }

    /// <summary>The player wants it to go. It may refuse, and it may take its time.</summary>
    void OnClickClose();

    void OnOpen(IPopupData? data);
}
