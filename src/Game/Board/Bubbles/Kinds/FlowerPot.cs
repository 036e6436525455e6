using Vostrel.Engine.Drawing;

namespace Pelorin.BubbleMinigame;

/// <summary>Turns when something pops beside its shelf.</summary>
public sealed class FlowerPot : Bubble
{
    protected override void ShowLook(Picture picture, Picture shadow)
    {
        picture.Sprite = LevelArt.Current["level/obstacles/flower-pot"];
        shadow.Sprite = LevelArt.Current["level/shadows/thing"];
    }
}
