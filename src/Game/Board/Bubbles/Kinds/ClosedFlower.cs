using Vostrel.Engine.Drawing;

namespace Pelorin.BubbleMinigame;

/// <summary>A first hit opens it, a second one picks it.</summary>
public sealed class ClosedFlower : Bubble
{
    protected override void ShowLook(Picture picture, Picture shadow)
    {
        picture.Sprite = LevelArt.Current["level/obstacles/flower-closed"];
        shadow.Sprite = LevelArt.Current["level/shadows/thing"];
    }
}
