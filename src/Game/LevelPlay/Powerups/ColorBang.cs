using Vostrel.Engine.Drawing;

namespace Pelorin.BubbleMinigame;

/// <summary>Clears its colour from the board.</summary>
public sealed class ColorBang : Powerup
{
    protected override Sprite? Look => LevelArt.Current.ColorBangs[Color];
}
