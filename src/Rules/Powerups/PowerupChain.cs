namespace Pelorin.BubbleMinigame.Rules;

/// <summary>Fires a powerup, then those that its blast has hit, then those that these hit, until none is left.</summary>
internal sealed class PowerupChain(Board board, BoardEvents events, PowerupEffects effects, Settling settling)
{
    private readonly List<Piece> wave = [];

    /// <summary>Answers whether the powerup has set off others.</summary>
    public bool Fire(Firing first)
    {
        Fire(first, 0);
        effects.TakeTriggered(wave);
        var isChain = wave.Count > 0;
        if (isChain)
        {
            RunWaves();
        }

        events.Begin(BoardStage.Outcome);
        events.Add(BoardEventKind.PowerupFinished);
        return isChain;
    }

    private void RunWaves()
    {
        events.Begin(BoardStage.Outcome);
        events.Add(BoardEventKind.ChainStarted);
        settling.SettleInChain();

        var number = 0;
        while (wave.Count > 0)
        {
            foreach (var powerup in wave)
            {
                // One that has gone off already is gone, or no powerup any more.
                if (board[powerup.Cell] == powerup && powerup.Type.IsPowerup)
                {
                    Fire(new(powerup), number++);
                    settling.SettleInChain();
                }
            }

            // The powerups hit last go off first.
            effects.TakeTriggered(wave);
            wave.Reverse();
        }

        events.Begin(BoardStage.Outcome);
        events.Add(BoardEventKind.ChainEnded);
    }

    private void Fire(Firing firing, int number)
    {
        events.Begin(BoardStage.Trigger);
        events.Add(BoardEventKind.PowerupTriggered, firing.Powerup, number);
        effects.Fire(firing);
    }
}
