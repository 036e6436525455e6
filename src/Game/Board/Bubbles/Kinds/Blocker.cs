using Vostrel.Engine.Drawing;

namespace Pelorin.BubbleMinigame;

/// <summary>A stone in chains. It stays where it is until it has taken all its hits.</summary>
public sealed class Blocker : Bubble
{
    protected override void ShowLook(Picture picture, Picture shadow)
    {
        picture.Sprite = LevelArt.Current["level/obstacles/stone-1"];
        shadow.Sprite = LevelArt.Current["level/shadows/piece"];
    }
}
