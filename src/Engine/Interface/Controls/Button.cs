using Vostrel.Engine.Input;

namespace Vostrel.Engine.Interface;

public class Button : Control, IClickHandler, ISubmitHandler
{
    public event Action? Clicked;

    /// <summary>Nobody hears of clicks any more.</summary>
    public void ForgetClicked() => Clicked = null;

    public void OnClick(PointerEvent pointer)
    {
        if (pointer.Button == PointerButton.Primary)
        {
            Click();
        }
    }

    public void OnSubmit() => Click();

    /// <summary>What a tap does; nothing while the button is switched off.</summary>
    public void Click()
    {
        if (IsActive && Interactable)
        {
            OnClicked();
            Clicked?.Invoke();
        }
    }

    /// <summary>Comes before all who listen.</summary>
    protected virtual void OnClicked()
    {
    }
}
