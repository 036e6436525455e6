using Vostrel.Engine.Drawing;

namespace Pelorin.BubbleMinigame;

/// <summary>Paints straight lines in its own colour.</summary>
public sealed class CrossColorChanger : Powerup
{
    protected override Sprite? Look => LevelArt.Current.Paints[Color];
}
