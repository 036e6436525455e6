namespace Pelorin.BubbleMinigame;

/// <summary>A piece that goes off when it is tapped, and combines with another that it is swiped onto.</summary>
public abstract class Powerup : Bubble
{
    /// <summary>How long two that combine fly towards each other.</summary>
    internal const float FlightSeconds = 0.3f;

    /// <summary>From the first light on its cell to its full size.</summary>
    internal const float AppearSeconds = GatherSeconds + 5 * SpringSeconds;

    private const float GatherSeconds = 0.4f;
    private const float SpringSeconds = 0.1f;

    private static readonly SwellStep[] Spring =
    [
        new(0, GatherSeconds),
        new(new Vector2(0.9f, 1.9f), SpringSeconds),
        new(new Vector2(1.5f, 0.9f), SpringSeconds),
        new(new Vector2(1.1f, 1.8f), SpringSeconds),
        new(new Vector2(1.2f, 0.8f), SpringSeconds),
        new(1, SpringSeconds),
    ];

    private const float SwaySeconds = 2.4f;
    private const float SwayDegrees = 5;

    private Tween sway;

    /// <summary>From the tap to the moment at which it goes off.</summary>
    internal abstract float WindUpSeconds { get; }

    /// <summary>It has swallowed another of its kind.</summary>
    private protected bool IsDouble { get; private set; }

    /// <summary>Not before it is seen and everything has landed, or a double tap on a group would waste what the group leaves.</summary>
    private bool IsReady => HasSize && !ServiceManager.GetService<BubbleService>().IsAnyBubbleMoving();

    private protected static BoardParticles Particles => ServiceManager.GetService<GameService>().Particles;

    /// <summary>Fires when the finger goes up again, since it may be about to swipe.</summary>
    public override void OnMouseDownSpecial()
    {
    }

    public override void OnTap() => ActivateSolo();

    public override void ActivateSolo()
    {
        // While a booster is at work, nobody can see yet what it would hit.
        if (IsReady && !ServiceManager.GetService<BoosterService>().AnyBoosterActive)
        {
            base.ActivateSolo();
        }
    }

    public override void ActivateCombined(Bubble otherBubble)
    {
        var game = ServiceManager.GetService<GameService>();
        if (otherBubble is Powerup { IsReady: true } && IsReady && !game.TapsAreHeld && !ServiceManager.GetService<BoosterService>().AnyBoosterSelected)
        {
            game.Combine(otherBubble, this);
        }
    }

    /// <summary>Winds up, and shows what it does at the moment of the blast.</summary>
    internal void Trigger()
    {
        sway.Kill();
        Node.LocalRotation = 0;
        StartPowerupAnimation();
    }

    protected abstract void StartPowerupAnimation();

    /// <summary>Flies onto another powerup, where the effect of both begins.</summary>
    internal void FlyOnto(Powerup other)
    {
        other.IsDouble = other.Type == Type;
        ShiftBy(other.WorldPosition - WorldPosition, FlightSeconds);
    }

    /// <summary>Light gathers where it is about to be, and out of it the powerup springs.</summary>
    internal override void Appear()
    {
        ServiceManager.GetService<PLAudioService>().Play(SoundEnum.SpawnPowerUp, SoundBus.Powerups, 1, PitchState.HalfStep);
        Particles.Gather(WorldPosition, Color);
        Vanish();
        Swell(Spring).Insert(GatherSeconds, () => Particles.Sparkle(Node.Position, Color));
    }

    protected override void ShowLook(Picture picture, Picture shadow)
    {
        picture.Sprite = PieceArt.Find(BubbleTypeWithColor);
        shadow.Sprite = Art.Find("level/shadows/piece");
        sway.Kill();
        sway = Tween.Between(Node, 0, MathF.Tau, SwaySeconds, angle => Node.LocalRotation = SwayDegrees * MathF.Sin(angle))
            .SetEase(Ease.Linear)
            .SetLoops();
    }

    protected override void ShowEnd(BubbleDisposeReasons reason)
    {
        switch (reason)
        {
            case BubbleDisposeReasons.GotAbsorbed:
                Swell(new SwellStep(0.8f, FlightSeconds)).AddComplete(Merge);
                break;
            case BubbleDisposeReasons.StandardDispose:
                ShowBlast();
                ReturnToPool();
                break;
            default:
                base.ShowEnd(reason);
                break;
        }
    }

    /// <summary>It has reached the other one.</summary>
    private void Merge()
    {
        Particles.Sparkle(Node.Position, Color);
        ReturnToPool();
    }

    protected override void Reset() => IsDouble = false;

    /// <summary>What is seen where it stood when it has done its work.</summary>
    protected abstract void ShowBlast();

    protected static void PlaySound(SoundEnum sound) => ServiceManager.GetService<BubbleSoundService>().PlayPowerupSFX(sound);
}
