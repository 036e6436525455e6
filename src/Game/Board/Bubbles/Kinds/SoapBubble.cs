using Vostrel.Engine.Drawing;

namespace Pelorin.BubbleMinigame;

/// <summary>A piece inside soap, which spreads to its neighbours.</summary>
public sealed class SoapBubble : Bubble
{
    protected override void ShowLook(Picture picture, Picture shadow)
    {
        picture.Sprite = LevelArt.Current.Bubbles[Color];
        shadow.Sprite = LevelArt.Current["level/shadows/piece"];
    }
}
