/*
 * Turns plain labels or actions into button data and shows them through ShowSimplePopup.
 */
namespace Pelorin.Manager.Popup;

public sealed partial class PLPopupService
{
    /// <summary>For developers: one button for each label.</summary>
    public void OpenDebugPopup(string header, string message, params ReadOnlySpan<string> buttons)
    {
        var data = new List<BasePopupButtonData>();
        foreach (var label in buttons)
        {
            data.Add(new SubmitButtonData { Text = label });
        }

        // Uncloseable is set from two labels up, where there is a choice to make; with one or none
        // it stays false.
        ShowSimplePopup(new() { Header = header, Description = message, Buttons = data, Uncloseable = buttons.Length > 1 });
    }

    /// <summary>For developers: one button for each action, with its name.</summary>
    public void OpenDebugActionPopup(string header, string message, params ReadOnlySpan<Action> buttons)
    {
        var data = new List<BasePopupButtonData>();
        foreach (var action in buttons)
        {
            // The text is the method's name, so a lambda shows the name the compiler gave it. The
            // popup passed to OnClicked is dropped.
            data.Add(new SubmitButtonData { Text = action.Method.Name, OnClicked = _ => action() });
        }

        ShowSimplePopup(new() { Header = header, Description = message, Buttons = data });
    }
}
