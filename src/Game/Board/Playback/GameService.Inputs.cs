namespace Pelorin.BubbleMinigame;

/// <summary>What the player does, as the rules want to hear it. Each answers whether anything came of it.</summary>
public sealed partial class GameService
{
    /// <summary>The board is in view: fills it.</summary>
    public void StartLevel()
    {
        HasStarted = true;
        Begin();
        Play.Start();
        End();
        LevelStarted?.Invoke();
    }

    public bool Tap(Bubble bubble)
    {
        Begin();
        return EndMove(Play.Tap(bubble.Position));
    }

    /// <summary>Swipes one powerup onto another.</summary>
    public bool Combine(Bubble from, Bubble onto)
    {
        Begin();
        return EndMove(Play.Combine(from.Position, onto.Position));
    }

    public bool UseBooster(BoosterType booster, Bubble bubble)
    {
        Begin();
        return EndMove(Play.UseBooster(booster, bubble.Position));
    }

    public bool TradePlaces(Bubble one, Bubble other)
    {
        Begin();
        return End(Play.TradePlaces(one.Position, other.Position));
    }

    public void BuyRefill()
    {
        Begin();
        Play.BuyRefill();
        End();
    }

    /// <summary>Answers how many have found a place.</summary>
    public int PlaceStartPowerups(ReadOnlySpan<BubbleType> powerups)
    {
        Begin();
        var placed = Play.PlaceStartPowerups(powerups);
        End();
        return placed;
    }

    /// <summary>The icon of something collected has reached the counter of that objective.</summary>
    public void ReportIconArrived(int objective)
    {
        Play.IconArrived(objective);
        End();
    }

    /// <summary>Takes a won board apart without showing it, for a player who is leaving. Answers how many coins that still brings.</summary>
    internal int TakeApartUnseen()
    {
        var coins = Playback.CountWaiting(BoardEventKind.CoinEarned);
        Play.FinishTurn();
        while (Play.Rested())
        {
            foreach (ref readonly var happened in Play.Events.All)
            {
                coins += happened.Kind == BoardEventKind.CoinEarned ? 1 : 0;
            }
        }

        return coins;
    }

    private void Begin() => Playback.CatchUp(Clock.Now);

    /// <summary>From the first move on, leaving the level costs a life. One without effect was none.</summary>
    private bool EndMove(bool hasEffect)
    {
        if (hasEffect && Account.GetStartedLevel() == PlayerAccountService.NoLevel)
        {
            Account.SetStartedLevel(Level.Id);
        }

        return End(hasEffect);
    }

    private bool End(bool hasEffect = true)
    {
        restIsDue = true;
        TakeEvents();
        return hasEffect;
    }
}
