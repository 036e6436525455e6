using Vostrel.Engine.Drawing;

namespace Pelorin.BubbleMinigame;

/// <summary>A block of ice, which falls with the other pieces.</summary>
public sealed class IceBlocker : Bubble
{
    protected override void ShowLook(Picture picture, Picture shadow)
    {
        picture.Sprite = LevelArt.Current["level/obstacles/ice-1"];
        shadow.Sprite = LevelArt.Current["level/shadows/piece"];
    }
}
