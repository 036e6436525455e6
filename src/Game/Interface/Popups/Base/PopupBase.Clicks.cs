namespace Pelorin.UI.Popups;

/// <summary>The buttons of a popup react only while it stands, and to a double click once.</summary>
public abstract partial class PopupBase : IClickFilter
{
    private const double DoubleClickSeconds = 0.25;

    /// <summary>Nobody has read a price so soon after its popup has come by itself.</summary>
    private const double SecondsToReadAPrice = 1;

    private Button? clicked;
    private double clickedAt;

    bool IClickFilter.Accepts(Button button)
    {
        // The first click may have brought another page, whose button is now under the pointer.
        var isRepeated = clicked != null
            && Clock.RealNow - clickedAt < DoubleClickSeconds
            && (clicked == button || !clicked.CanHaveFocus);
        var isUnread = !IsExpected && Clock.RealNow - openedAt < SecondsToReadAPrice && button.Node.Get<PLButton>() is { IsPrice: true };

        // Whoever strikes Enter twice has not read what the first stroke has brought.
        var isSecondStroke = Runtime.Input.WentDown(Key.Enter) && Clock.RealNow - openedAt < SecondsToNotice;
        if (!IsOpen || isRepeated || isUnread || isSecondStroke)
        {
            return false;
        }

        (clicked, clickedAt) = (button, Clock.RealNow);
        return true;
    }
}
