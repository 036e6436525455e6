namespace Pelorin.BubbleMinigame.Rules;

/// <summary>
/// One play of a level, without any picture. Every input runs to its end at once and leaves what happened in
/// <see cref="Events"/>. The same level, seed and inputs give the same events.
/// </summary>
public sealed partial class LevelPlay
{
    /// <summary>Some levels have nothing to tap whatever chance does.</summary>
    private const int MostDeals = 20;

    private int restedVersion = -1;

    public BoardEvents Events { get; } = new();

    public LevelState State { get; } = new();

    public Board Board { get; }

    public BubbleGroups Groups { get; }

    public LevelObjectives Objectives { get; }

    public LevelScore Score { get; }

    public PowerupRewards Rewards { get; }

    public Carpets Carpets { get; }

    public UnlockedColors UnlockedColors { get; }

    /// <summary>The turns so far.</summary>
    public int CurrentRefillCount => refills.Count;

    /// <summary>How often turns have been bought.</summary>
    public int BoughtRefills => boughtTurns.Count;

    /// <summary>A new play with a seed that doesn't lose the level before the first tap.</summary>
    public static LevelPlay Deal(
        LevelLayout level, IReadOnlyList<ObjectiveDataForConfig> objectives, BoardConstants constants, Func<ulong> drawSeed)
    {
        for (var deal = 1; ; deal++)
        {
            var seed = drawSeed();
            var trial = new LevelPlay(level, objectives, constants, seed);
            trial.Start();
            trial.Rested();
            if (!trial.State.GameOver || deal == MostDeals)
            {
                return new(level, objectives, constants, seed);
            }
        }
    }

    /// <summary>Fills the board. The first input of every play.</summary>
    public void Start()
    {
        BeginInput();
        refills.FillForTheFirstTime();
        padlocks.HandOutKeys();
        generators.SetUp();
        Objectives.RecountSoap();
        turns.RefillIfStuck();
    }

    /// <summary>Puts the powerups chosen before the level on the board. Answers how many have found a place.</summary>
    public int PlaceStartPowerups(ReadOnlySpan<BubbleType> powerups)
    {
        BeginInput();
        var placed = startPowerups.Place(powerups);
        if (placed > 0)
        {
            State.GameOver = false;
        }

        turns.RefillIfStuck();
        return placed;
    }

    /// <summary>Taps a piece: its group pops, or the powerup fires. Answers whether anything came of it.</summary>
    public bool Tap(BubblePosition position)
    {
        BeginInput();
        if (State.PreGameHasBeenWon || Board[position] is not { } piece)
        {
            return false;
        }

        if (piece.Type.IsPowerup)
        {
            GoOn(chain.Fire(new(piece)));
            return true;
        }

        if (!piece.Type.IsPlain || !Groups.TryFind(position, out var group))
        {
            return false;
        }

        pops.Pop(piece, group);
        if (belts.Exist)
        {
            settling.SettleWithBones();
            belts.Move();
        }

        GoOn();
        return true;
    }

    /// <summary>Swipes a powerup onto a neighbouring one. Answers whether the two combine.</summary>
    public bool Combine(BubblePosition from, BubblePosition onto)
    {
        BeginInput();
        if (State.PreGameHasBeenWon || from.DistanceTo(onto) != 1
            || Board[from] is not { Type.IsPowerup: true } swiped || Board[onto] is not { Type.IsPowerup: true } target)
        {
            return false;
        }

        var firing = PowerupPairs.Combine(target, swiped);
        var (moving, waiting) = firing.MeetingCell == target.Cell ? (swiped, target) : (target, swiped);
        Events.Begin(BoardStage.Combine);
        Events.Combined(moving, waiting);
        removals.Remove(Board[firing.PartnerCell]!, BubbleDisposeReasons.GotAbsorbed);
        GoOn(chain.Fire(firing));
        return true;
    }

    /// <summary>Whether a booster does anything to the piece on a cell.</summary>
    public bool CanUseBooster(BoosterType booster, BubblePosition position) =>
        Board[position] is { } piece && boosters.CanUse(booster, piece);

    /// <summary>Uses a booster on the piece on a cell; it may bring a lost level back. Answers whether it does anything there.</summary>
    public bool UseBooster(BoosterType booster, BubblePosition position)
    {
        BeginInput();
        if (!CanUseBooster(booster, position))
        {
            return false;
        }

        GoOn(boosters.Use(booster, Board[position]!));
        return true;
    }

    /// <summary>Lets two neighbours trade places. Answers whether both can be moved.</summary>
    public bool TradePlaces(BubblePosition first, BubblePosition second)
    {
        BeginInput();
        if (State.PreGameHasBeenWon || first.DistanceTo(second) != 1
            || Board[first] is not { } one || Board[second] is not { } other || !MagicHand.CanMove(one) || !MagicHand.CanMove(other))
        {
            return false;
        }

        State.GameOver = false;
        magicHand.Trade(one, other);
        GoOn();
        return true;
    }

    /// <summary>Bought turns: clears the plain pieces away and fills the board anew.</summary>
    public void BuyRefill()
    {
        BeginInput();
        boughtTurns.Begin();
        GoOn();
    }

    /// <summary>
    /// To be called when everything that was shown has come to rest. Does the next thing that waits for this, if any, and
    /// answers whether there was one; then that is to be shown, and this to be called again.
    /// </summary>
    public bool Rested()
    {
        BeginInput();
        if (bones.Collect())
        {
            GoOn();
            return true;
        }

        if (turns.RefillIfStuck())
        {
            return true;
        }

        bones.BeginAnew();
        if (soap.Spread())
        {
            turns.RefillIfStuck();
            return true;
        }

        icons.Update();
        if (win.GoOn())
        {
            return true;
        }

        restedVersion = Board.Version;
        return LoseIfStuck();
    }

    /// <summary>To be called when the icon of something collected has reached the counter of its objective.</summary>
    public void IconArrived(int objective)
    {
        BeginInput();
        Events.Begin(BoardStage.Outcome);
        Objectives.IconArrived(objective);
        LoseIfStuck();
    }

    /// <summary>
    /// For players without a screen: reports every icon and every rest at once, until the next tap is due or the level is won.
    /// </summary>
    public void FinishTurn()
    {
        do
        {
            for (var objective = 0; objective < Objectives.All.Count; objective++)
            {
                while (Objectives.All[objective].IconsInFlight > 0)
                {
                    IconArrived(objective);
                }
            }
        }
        while (!State.PreGameHasBeenWon && Rested());
    }

    /// <summary>A level is not lost while something is still on its way to an objective that it may finish.</summary>
    private bool LoseIfStuck() =>
        restedVersion == Board.Version && !Objectives.IsAnyObjectiveFlying() && turns.LoseIfStuck();

    /// <summary>After a chain the board waits for rest before it refills: the level may be won by then.</summary>
    private void GoOn(bool wasChain = false)
    {
        settling.Settle();
        if (!wasChain)
        {
            turns.RefillIfStuck();
        }
    }

    private void BeginInput()
    {
        Events.Clear();
        Board.BeginInput();
    }
}
