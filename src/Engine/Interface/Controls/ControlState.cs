namespace Vostrel.Engine.Interface;

public enum ControlState
{
    Normal,
    Highlighted,
    Pressed,

    /// <summary>It has the focus.</summary>
    Selected,
    Disabled,
}
