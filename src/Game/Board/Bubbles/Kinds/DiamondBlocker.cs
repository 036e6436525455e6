using Vostrel.Engine.Drawing;

namespace Pelorin.BubbleMinigame;

/// <summary>A rock with a diamond in it, which only powerups and the hammer break.</summary>
public sealed class DiamondBlocker : Bubble
{
    protected override void ShowLook(Picture picture, Picture shadow)
    {
        picture.Sprite = LevelArt.Current["level/obstacles/gem-rock"];
        shadow.Sprite = LevelArt.Current["level/shadows/piece"];
    }
}
