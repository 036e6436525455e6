using Vostrel.Engine.Drawing;

namespace Pelorin.BubbleMinigame;

/// <summary>Blows up the pieces around it.</summary>
public sealed class Dynamite : Powerup
{
    protected override Sprite? Look => LevelArt.Current["level/powerups/dynamite"];
}
