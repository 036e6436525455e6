namespace Pelorin.BubbleMinigame.Rules;

/// <summary>Fires a powerup, then those that its blast has hit, then those that these hit, until none is left.</summary>
internal sealed class PowerupChain(Board board, BoardEvents events, PowerupEffects effects, Settling settling)
{
    private readonly List<Piece> wave = [];
    private readonly List<Piece> next = [];

    /// <summary>Answers whether the powerup has set off others.</summary>
    public bool Fire(Firing first)
    {
        effects.ForgetTriggered();
        Fire(first, 0);
        wave.Clear();
        wave.AddRange(effects.Triggered);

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

        for (var number = 0; wave.Count > 0; FindNextWave())
        {
            effects.ForgetTriggered();
            foreach (var powerup in wave)
            {
                if (board[powerup.Cell] != powerup || !powerup.Type.IsPowerup)
                {
                    continue;
                }

                Fire(new(powerup), number++);
                settling.SettleInChain();
            }
        }

        events.Begin(BoardStage.Outcome);
        events.Add(BoardEventKind.ChainEnded);
    }

    /// <summary>The powerups hit last go off first.</summary>
    private void FindNextWave()
    {
        next.Clear();
        for (var i = effects.Triggered.Count - 1; i >= 0; i--)
        {
            var powerup = effects.Triggered[i];
            if (!wave.Contains(powerup) && !next.Contains(powerup))
            {
                next.Add(powerup);
            }
        }

        wave.Clear();
        wave.AddRange(next);
    }

    private void Fire(Firing firing, int number)
    {
        events.Begin(BoardStage.Trigger);
        events.Add(BoardEventKind.PowerupTriggered, firing.Powerup, number);
        effects.Fire(firing);
    }
}
