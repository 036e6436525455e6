namespace Vostrel.Engine.Drawing;

/// <summary>What the masks in its range do to a drawable.</summary>
public enum Masking
{
    None,
    InsideOnly,
    OutsideOnly,
}
