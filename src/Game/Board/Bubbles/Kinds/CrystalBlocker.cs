using Vostrel.Engine.Drawing;

namespace Pelorin.BubbleMinigame;

/// <summary>A gem that goes with the groups of its colour.</summary>
public sealed class CrystalBlocker : Bubble
{
    protected override void ShowLook(Picture picture, Picture shadow)
    {
        picture.Sprite = LevelArt.Current.Crystals[Color];
        shadow.Sprite = LevelArt.Current["level/shadows/piece"];
    }
}
