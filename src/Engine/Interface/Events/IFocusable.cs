namespace Vostrel.Engine.Interface;

/// <summary>A component that can have the keyboard to itself.</summary>
public interface IFocusable
{
    /// <summary>Once this is false the focus leaves: what is hidden or switched off does not keep it.</summary>
    bool CanHaveFocus { get; }

    void OnFocus();

    void OnBlur();
}
