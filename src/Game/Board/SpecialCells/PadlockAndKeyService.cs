/*
 * Plays the flight of a key when the board reports KeyFlew. AnimateKey holds back the unlock
 * stage, builds a key on the board and sends it along a curve. When the movement completes,
 * ReachPadlock swaps the key for the padlock's opening.
 */
namespace Pelorin.BubbleMinigame;

/// <summary>Lets keys fly to their padlocks.</summary>
public sealed class PadlockAndKeyService : Component, IService
{
    private const float FlightSeconds = 0.5f;

    /// <summary>The column right of which keys fly round the right side.</summary>
    private const int MiddleColumn = 4;

    private static GameService Game => ServiceManager.GetService<GameService>();

    public void OnAllRegistered() => Game.EventShown += happened =>
    {
        if (happened.Kind == BoardEventKind.KeyFlew)
        {
            AnimateKey(happened);
        }
    };

    private void AnimateKey(BoardEvent happened)
    {
        // Flight and opening run one after the other, so the unlock stage has to wait for their
        // sum.
        const float Seconds = FlightSeconds + PadlockBlocker.OpeningSeconds;
        Game.Motion.KeepBusy(Seconds);
        Game.Playback.Postpone(BoardStage.Unlock, Clock.Now + Seconds);

        var (from, to) = (happened.From.ToWorld(), happened.To.ToWorld());
        // The curve bulges to the nearer side: column 3 bends by -2, column 4 already by +2.
        var side = new Vector2(happened.From.Column < MiddleColumn ? -2 : 2, 1.5f);
        var key = new Node("Key", Game.Board) { LocalPosition = from };
        key.Add(new SpriteView { Sprite = Art.Find("level/obstacles/key"), Order = BoardOrder.Effects - 1 });
        key.SpinTo(360, FlightSeconds);
        key.MoveAlongCurve(to, from + side, Vector2.Lerp(from, to, 0.6f) + side, FlightSeconds)
            .SetEase(Ease.InCubic)
            .AddComplete(() => ReachPadlock(key, happened.Amount));
    }

    private static void ReachPadlock(Node key, int padlockPiece)
    {
        key.Destroy();
        // The padlock is looked up on arrival, half a second after the start; if the number then
        // finds no padlock, only the key vanishes.
        if (ServiceManager.GetService<BubbleService>().Find(padlockPiece) is PadlockBlocker padlock)
        {
            padlock.Activate();
        }
    }
}
