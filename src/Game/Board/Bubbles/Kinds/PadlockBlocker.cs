using Vostrel.Engine.Drawing;

namespace Pelorin.BubbleMinigame;

/// <summary>Stays until its key comes.</summary>
public sealed class PadlockBlocker : Bubble
{
    protected override void ShowLook(Picture picture, Picture shadow)
    {
        picture.Sprite = LevelArt.Current["level/obstacles/padlock"];
        shadow.Sprite = LevelArt.Current["level/shadows/thing"];
    }
}
