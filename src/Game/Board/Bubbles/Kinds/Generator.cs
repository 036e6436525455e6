using Vostrel.Engine.Drawing;

namespace Pelorin.BubbleMinigame;

/// <summary>A machine that fills the cells below it.</summary>
public sealed class Generator : Bubble
{
    protected override void ShowLook(Picture picture, Picture shadow)
    {
        picture.Sprite = LevelArt.Current["level/obstacles/generator"];
        shadow.Sprite = LevelArt.Current["level/shadows/thing"];
    }
}
