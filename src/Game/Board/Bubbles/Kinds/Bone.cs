using Vostrel.Engine.Drawing;

namespace Pelorin.BubbleMinigame;

/// <summary>Sinks to the bottom, where it is collected.</summary>
public sealed class Bone : Bubble
{
    protected override void ShowLook(Picture picture, Picture shadow)
    {
        picture.Sprite = LevelArt.Current["level/obstacles/bone"];
        shadow.Sprite = LevelArt.Current["level/shadows/thing"];
    }
}
