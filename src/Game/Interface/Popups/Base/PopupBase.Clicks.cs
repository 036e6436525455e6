namespace Pelorin.UI.Popups;

/// <summary>The buttons of a popup react only while it stands, and to a double click once.</summary>
public abstract partial class PopupBase : IClickFilter
{
    /// <summary>Nobody has read a price so soon after its popup has come by itself.</summary>
    private const double SecondsToReadAPrice = 1;

    private readonly DoubleClickFilter doubleClicks = new();

    bool IClickFilter.Accepts(Button button)
    {
        var isUnread = !IsExpected && Clock.SeenNow - openedAt < SecondsToReadAPrice && button.Node.Get<PLButton>() is { IsPrice: true };

        // Whoever strikes Enter twice has not read what the first stroke has brought, or uncovered.
        var isSecondStroke = Runtime.Input.WentDown(Key.Enter)
            && Clock.SeenNow - ServiceManager.GetService<PLPopupService>().ChangedAt < SecondsToNotice;
        return IsOpen && !isUnread && !isSecondStroke && doubleClicks.Accepts(button);
    }
}
