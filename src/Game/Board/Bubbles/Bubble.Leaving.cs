namespace Pelorin.BubbleMinigame;

/// <summary>How a piece takes a hit, and how it leaves the board.</summary>
public partial class Bubble
{
    private const float PopSeconds = 0.09f;
    private const float PopSize = 1.25f;

    /// <summary>The hits that it still takes; the last one ends it.</summary>
    public int HitsLeft { get; private set; } = 1;

    /// <summary>The size of the group that it goes with, if it does.</summary>
    internal int GroupSize { get; set; } = 1;

    /// <summary>The reaction to a hit that it survives.</summary>
    internal void TakeHit(int hitsLeft)
    {
        HitsLeft = hitsLeft;
        ShowHit(hitsLeft);
    }

    /// <summary>Its last moments. It returns to its pool by itself.</summary>
    internal void Dispose(BubbleDisposeReasons reason)
    {
        if (reason != BubbleDisposeReasons.GotAbsorbed)
        {
            StandStill();
        }

        IsDestroyed = true;
        picture.CatchesTaps = false;
        ShowEnd(reason);
    }

    protected virtual void ShowHit(int hitsLeft)
    {
    }

    protected virtual void ShowEnd(BubbleDisposeReasons reason)
    {
        if (reason == BubbleDisposeReasons.GotColored)
        {
            // The same piece stands there in its new colour.
            ReturnToPool();
            return;
        }

        Game.Particles.Pop(Node.Position, Color, GroupSize);
        FadeAway();
    }

    /// <summary>Swells and is gone.</summary>
    protected void FadeAway()
    {
        shadow.Enabled = false;
        SpecialIcon = IconTypes.None;
        Swell(new SwellStep(PopSize, PopSeconds)).AddComplete(ReturnToPool);
        picture.FadeTo(0, PopSeconds).SetEase(Ease.InQuad);
    }

    protected void ReturnToPool()
    {
        ResetFromTutorial();
        StandStill();
        isShaking = false;
        GroupSize = 1;
        Reset();
        Node.Active = false;
        ServiceManager.GetService<BubbleFactoryService>().ReleaseFromBubblePool(this);
    }

    /// <summary>Forgets what this kind alone knows, before the piece is used again.</summary>
    protected virtual void Reset()
    {
    }
}
