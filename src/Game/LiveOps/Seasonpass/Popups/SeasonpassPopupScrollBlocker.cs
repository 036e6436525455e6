namespace Pelorin.UI.Popups;

/// <summary>Lies over the list while that scrolls by itself, and tells of the player who wants to take over.</summary>
public sealed class SeasonpassPopupScrollBlocker : Component, IPressHandler
{
    public event Action<PointerEvent>? EventPointerDown;

    public void OnPress(PointerEvent pointer) => EventPointerDown?.Invoke(pointer);
}
