using Vostrel.Engine.Drawing;

namespace Pelorin.BubbleMinigame;

/// <summary>A piece that goes off when it is tapped, and combines with another that it is swiped onto.</summary>
public abstract class Powerup : Bubble
{
    /// <summary>Fires when the finger goes up again, since it may be about to swipe.</summary>
    public override void OnMouseDownSpecial()
    {
    }

    public override void OnTap() => ActivateSolo();

    public override void ActivateCombined(Bubble otherBubble)
    {
        var game = ServiceManager.GetService<GameService>();
        if (otherBubble is Powerup && !game.TapsAreHeld && !ServiceManager.GetService<BoosterService>().AnyBoosterSelected)
        {
            game.Combine(otherBubble, this);
        }
    }

    protected override void ShowLook(Picture picture, Picture shadow)
    {
        picture.Sprite = LevelArt.Current[BubbleTypeWithColor];
        shadow.Sprite = LevelArt.Current["level/shadows/piece"];
    }
}
