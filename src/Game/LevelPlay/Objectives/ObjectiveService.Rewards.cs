/*
 * Reacts to two phases that the playback announces. For the bonus powerups it sends a star from
 * the medal to every cell that is about to change, and holds back that stage of the board
 * meanwhile; for the dismantling it turns the medal to coins, which then fly in as they are
 * earned.
 */
using System.Collections;

namespace Pelorin.BubbleMinigame;

/// <summary>After the win the medal gives away the powerups that the score has earned, and collects the coins.</summary>
public sealed partial class ObjectiveService
{
    private const float BonusPowerupDelay = 0.3f;

    private readonly Pool<FlyingCoin> flyingCoins;

    private void Enter(LevelPhase phase)
    {
        if (medal == null)
        {
            return;
        }

        switch (phase)
        {
            case LevelPhase.BonusPowerups:
                // The cells are gathered from the coming step before its events are shown.
                var cells = new List<BubblePosition>();
                foreach (var (_, waiting, _) in Game.Playback.NextStep)
                {
                    if (waiting.Kind == BoardEventKind.Changed)
                    {
                        cells.Add(waiting.To);
                    }
                }

                // The first star leaves now and needs FlightSeconds, so the stage may not begin
                // earlier.
                Game.Playback.Postpone(BoardStage.PlaceBonusPowerups, Clock.Now + StarTrail.FlightSeconds);
                Run(SpawnBonusPowerups(cells));
                break;
            case LevelPhase.Dismantling:
                medal.ChangeToCoins();
                break;
        }
    }

    /// <summary>Each is on its cell when the powerup appears there.</summary>
    private IEnumerator SpawnBonusPowerups(List<BubblePosition> cells)
    {
        foreach (var cell in cells)
        {
            medal!.DecreaseBonusPowerupCounter();
            starTrails.Allocate().Fly(medal.Symbol.Position, cell.ToWorld(), strength: 1, arrived: static () => { }, starTrails.Release);
            yield return Wait.Seconds(BonusPowerupDelay);
        }
    }

    private void SendCoin(Vector2 from)
    {
        if (medal != null)
        {
            // TakeCoin reads the whole bonus amount at landing, so the number may already include
            // coins still in the air.
            flyingCoins.Allocate().Fly(from, medal.Symbol, medal.TakeCoin, flyingCoins.Release);
        }
    }
}
