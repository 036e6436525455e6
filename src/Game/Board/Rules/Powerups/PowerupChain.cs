/*
 * Fires one powerup and works through the others in waves, with Strikes collecting in Triggered
 * whatever each blast sets off. Fire copies that list into wave, and RunChain explodes the wave
 * one by one, letting the board settle after each, until FindNextWave comes back with nothing.
 */
namespace Pelorin.BubbleMinigame.Rules;

/// <summary>Fires a powerup, then those that its blast has hit, then those that these hit, until none is left.</summary>
internal sealed class PowerupChain(
    Board board,
    BoardEvents events,
    Strikes strikes,
    DynamiteBlast dynamite,
    ColorBombSplash colorBomb,
    ColorLines colorChanger,
    ColorBangWave colorBang,
    Settling settling)
{
    private readonly List<Piece> wave = [];
    private readonly List<Piece> hit = [];

    /// <summary>Answers whether the powerup has set off others.</summary>
    public bool Fire(Firing first)
    {
        strikes.ForgetTriggered();
        Explode(first, 0);
        wave.Clear();
        wave.AddRange(strikes.Triggered);

        var isChain = wave.Count > 0;
        if (isChain)
            RunChain();

        events.Begin(BoardStage.Outcome);
        events.Add(BoardEventKind.PowerupFinished);
        return isChain;
    }

    private void RunChain()
    {
        events.Begin(BoardStage.Outcome);
        events.Add(BoardEventKind.ChainStarted);
        settling.SettleInChain();
        for (var number = 0; wave.Count > 0; FindNextWave())
        {
            // Clears the list only after FindNextWave has read it, so that it gathers just what
            // this wave sets off.
            strikes.ForgetTriggered();
            foreach (var powerup in wave)
            {
                // An earlier explosion or the settling may have removed, moved or changed this
                // powerup since it was listed.
                if (board[powerup.Cell] != powerup || !powerup.Type.IsPowerup)
                    continue;

                Explode(new(powerup), number++);
                settling.SettleInChain();
            }
        }

        events.Begin(BoardStage.Outcome);
        events.Add(BoardEventKind.ChainEnded);
    }

    /// <summary>The powerups hit last go off first.</summary>
    private void FindNextWave()
    {
        hit.Clear();
        for (var i = strikes.Triggered.Count - 1; i >= 0; i--)
        {
            // Walking backwards keeps the last mention of each: A, B, A gives A, then B. Members
            // of the wave just run are left out, so they don't go off again straight away.
            var powerup = strikes.Triggered[i];
            if (!wave.Contains(powerup) && !hit.Contains(powerup))
                hit.Add(powerup);
        }

        wave.Clear();
        wave.AddRange(hit);
    }

    private void Explode(Firing firing, int number)
    {
        events.Begin(BoardStage.Trigger);
        events.Add(BoardEventKind.PowerupTriggered, firing.Powerup, number);
        // Each powerup type has its own effect; any other type gets only the trigger event.
        switch (firing.Powerup.Type)
        {
            case BubbleType.Dynamite:
                dynamite.Fire(firing);
                break;
            case BubbleType.ColorBomb:
                colorBomb.Fire(firing);
                break;
            case BubbleType.CrossColorChanger:
                colorChanger.Fire(firing);
                break;
            case BubbleType.ColorBang:
                colorBang.Fire(firing);
                break;
        }
    }
}
