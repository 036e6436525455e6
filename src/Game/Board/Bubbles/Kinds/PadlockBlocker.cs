namespace Pelorin.BubbleMinigame;

/// <summary>Stays until its key comes.</summary>
public sealed class PadlockBlocker : Obstacle
{
    /// <summary>From the key's arrival to the moment at which the lock springs open.</summary>
    internal const float OpeningSeconds = 0.55f;

    private const float TurnSeconds = 0.25f;

    /// <summary>Where the closed shackle is held by the body.</summary>
    private static readonly Vector2 Joint = new(0.227f, 0.082f);

    private readonly SpriteView shackle = new() { Order = BoardOrder.Pieces - 1 };

    protected override Sprite? Look => Art.Find("level/obstacles/padlock-body");

    protected override string ShadowName => "level/shadows/thing";

    /// <summary>The key turns, and the shackle springs up.</summary>
    internal void Activate()
    {
        var audio = ServiceManager.GetService<PLAudioService>();
        audio.Play(SoundEnum.BlockerKeyTurn, SoundBus.Puzzle, 1, PitchState.Cents);
        audio.Play(SoundEnum.BlockerKeyDestroy, SoundBus.Puzzle, 1, PitchState.Cents, playDelayed: TurnSeconds);
        Wobble(new(0.12f), TurnSeconds);
        shackle.Node.MoveLocalYTo(Joint.Y + 0.14f, OpeningSeconds - TurnSeconds).SetDelay(TurnSeconds).SetEase(Ease.OutBack);
        shackle.Node.RotateTo(-28, OpeningSeconds - TurnSeconds).SetDelay(TurnSeconds).SetEase(Ease.OutBack);
    }

    protected override void Created()
    {
        base.Created();
        shackle.Sprite = Art.Find("level/obstacles/padlock-shackle");
        new Node("Shackle", Node) { LocalPosition = Joint }.Add(shackle);
    }

    protected override void Reset()
    {
        shackle.Node.LocalPosition = Joint;
        shackle.Node.LocalRotation = 0;
        shackle.Alpha = 1;
    }

    protected override void Burst(BubbleDisposeReasons reason)
    {
        Particles.OpenPadlock(WorldPosition);
        shackle.Alpha = 0;
    }
}
