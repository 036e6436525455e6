namespace Pelorin.Tutorial;

/// <summary>Lets lessons point at the control that it is put on.</summary>
[Tracked]
public sealed class HighlightableUIElement(TutorialElementUIType type) : Component
{
    private const int Order = 50;

    private SortingGroup? spotlight;

    public TutorialElementUIType Type => type;

    /// <summary>The player sees it, nothing lies over it, and it takes a tap.</summary>
    public bool CanBeUsed => IsActive
        && Node.GetInChildren<Button>() is not { Interactable: false }
        && (!Popups.HasOpenPopups() || (Popups.GetModule().CurrentPopup is { } top && Node.IsInside(top.Node)));

    /// <summary>The lesson points at it now.</summary>
    public bool IsHighlighted => spotlight != null;

    private static PLPopupService Popups => ServiceManager.GetService<PLPopupService>();

    /// <summary>Lifts it out of the dark, where it can be tapped.</summary>
    public void Highlight()
    {
        if (IsAlive && spotlight == null)
        {
            spotlight = Node.Add(new SortingGroup { Layer = Layer.TutorialLayer, Order = Order, IsLifted = true });
        }
    }

    public void RemoveHighlight()
    {
        spotlight?.Destroy();
        spotlight = null;
    }
}
