namespace Pelorin.BubbleMinigame.Rules;

/// <summary>
/// One play of a level, without any picture. Every input runs to its end at once and leaves what happened in
/// <see cref="Events"/>. The same level, seed and inputs give the same events.
/// </summary>
public sealed class LevelPlay
{
    private readonly Padlocks padlocks;
    private readonly Removals removals;
    private readonly Refills refills;
    private readonly Generators generators;
    private readonly Bones bones;
    private readonly SoapBubbles soap;
    private readonly ConveyorBelts belts;
    private readonly Settling settling;
    private readonly GroupPops pops;
    private readonly PowerupChain chain;
    private readonly TurnFlow turns;
    private readonly WinSequence win;
    private readonly SpecialIcons icons;
    private readonly StartPowerups startPowerups;
    private readonly BoughtTurns boughtTurns;
    private readonly Hammer hammer;
    private readonly ColorBangBooster colorBang;
    private readonly CrystalBall crystalBall;
    private bool isAtRest;

    public LevelPlay(LevelLayout level, IReadOnlyList<ObjectiveDataForConfig> objectives, BoardConstants constants, ulong seed)
    {
        var random = new BoardRandom(seed);
        Board = new(level);
        Groups = new(Board, constants.MinimalBubbleAmount);
        Objectives = new(objectives, Board, Events, State);
        UnlockedColors = new(level.Record.AllowedBubbleColors);
        Carpets = new(level, Events, Objectives);

        padlocks = new(Board, Events, random);
        removals = new(Board, Events, State, Objectives, padlocks);
        refills = new(Board, Events, random, UnlockedColors);
        generators = new(Board, Events, random, State, UnlockedColors, padlocks);
        bones = new(Board, Events, removals);
        belts = new(Board, Events);
        settling = new(new(Board, Events), generators, padlocks, bones, removals);
        Score = new(Board, Events, constants, State, Carpets, refills, Objectives);
        Rewards = new(Board, Events, random, constants, removals);

        var swaps = new Swaps(Board, Events, Objectives, padlocks);
        var shelves = new FlowerShelves(Board, Events, random, Objectives);
        var hits = new Hits(Board, Events, Score, removals, shelves);
        var flowers = new ClosedFlowers(Board, Events);
        soap = new(Board, Events, random, swaps);
        pops = new(Board, Events, State, Groups, Score, hits, Carpets, flowers, shelves, soap, Rewards);

        var strikes = new Strikes(Board, Events, hits, Carpets);
        var dynamite = new DynamiteBlast(Board, Events, strikes, removals, Carpets);
        var colorLines = new ColorLines(Board, Events, strikes, hits, swaps, Carpets, dynamite);
        var colorBomb = new ColorBombSplash(Board, Events, strikes, swaps, Carpets, colorLines);
        var colorWave = new ColorBangWave(Board, Events, strikes, removals, swaps, Carpets, shelves);
        chain = new(Board, Events, strikes, dynamite, colorBomb, colorLines, colorWave, settling);

        turns = new(Board, Events, State, Groups, refills, bones);
        boughtTurns = new(Board, Events, random, State, UnlockedColors, refills, removals);
        icons = new(Board, Events, State, Groups, Rewards);
        startPowerups = new(Board, Events, random, UnlockedColors, swaps);
        hammer = new(Board, Events, hits, shelves);
        colorBang = new(Board, Events, swaps, chain);
        crystalBall = new(Board, Events, random, Groups, swaps);
        win = new(
            Events,
            State,
            refills,
            new(Board, Events, random, Score, swaps),
            new(Board, random, Groups, pops, chain, settling));
    }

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

    /// <summary>The coins earned since the win.</summary>
    public int Coins => removals.Coins;

    /// <summary>Fills the board. The first input of every play.</summary>
    public void Start()
    {
        BeginInput();
        refills.FillForTheFirstTime();
        padlocks.HandOutKeys();
        generators.SetUp();
        turns.RefillIfStuck();
    }

    /// <summary>Puts the powerups chosen before the level on the board. Answers how many have found a place.</summary>
    public int PlaceStartPowerups(ReadOnlySpan<BubbleType> powerups)
    {
        BeginInput();
        var placed = startPowerups.Place(powerups);
        turns.RefillIfStuck();
        return placed;
    }

    /// <summary>Taps a piece: its group pops, or the powerup fires. Answers whether anything came of it.</summary>
    public bool Tap(BubblePosition position)
    {
        BeginInput();
        if (State.PreGameHasBeenWon || Board[position] is not { } piece)
            return false;

        if (piece.Type.IsPowerup)
        {
            GoOnAfterPowerup(chain.Fire(new(piece)));
            return true;
        }

        if (!piece.Type.IsPlain || !Groups.TryFind(position, out var group))
            return false;

        pops.Pop(piece, group);
        settling.Settle();
        if (belts.Exist)
            MoveBelts();
        turns.RefillIfStuck();
        return true;
    }

    /// <summary>Swipes a powerup onto a neighbouring one. Answers whether the two combine.</summary>
    public bool Combine(BubblePosition from, BubblePosition onto)
    {
        BeginInput();
        if (State.PreGameHasBeenWon || from.DistanceTo(onto) != 1
            || Board[from] is not { Type.IsPowerup: true } swiped || Board[onto] is not { Type.IsPowerup: true } target)
            return false;

        var (leader, partner) = PowerupPairs.Leads(target, swiped) ? (target, swiped) : (swiped, target);
        Events.Begin(BoardStage.Combine);
        Events.Combined(swiped, target);
        removals.Remove(partner, BubbleDisposeReasons.GotAbsorbed);
        GoOnAfterPowerup(chain.Fire(new(leader, partner.Identity, partner.Cell, target.Cell)));
        return true;
    }

    /// <summary>Whether a booster does anything to the piece on a cell.</summary>
    public bool CanUseBooster(BoosterType booster, BubblePosition position) =>
        !State.PreGameHasBeenWon && Board[position] is { } piece && booster switch
        {
            BoosterType.Hammer => hammer.CanStrike(piece),
            BoosterType.ColorBang or BoosterType.CrystalBall => ColorBangBooster.CanReplace(piece),
            _ => false,
        };

    /// <summary>Uses a booster on the piece on a cell; it may bring a lost level back. Answers whether it does anything there.</summary>
    public bool UseBooster(BoosterType booster, BubblePosition position)
    {
        BeginInput();
        if (!CanUseBooster(booster, position))
            return false;

        State.GameOver = false;
        switch (booster)
        {
            case BoosterType.Hammer:
                hammer.Strike(position);
                settling.Settle();
                turns.RefillIfStuck();
                break;
            case BoosterType.ColorBang:
                GoOnAfterPowerup(colorBang.Use(position));
                break;
            case BoosterType.CrystalBall:
                crystalBall.Use();
                turns.RefillIfStuck();
                break;
        }

        return true;
    }

    /// <summary>Bought turns: clears the plain pieces away and fills the board anew.</summary>
    public void BuyRefill()
    {
        BeginInput();
        boughtTurns.Begin();
        settling.Settle();
        turns.RefillIfStuck();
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
            settling.Settle();
            turns.RefillIfStuck();
            return true;
        }

        if (turns.RefillIfStuck())
            return true;

        if (soap.Spread())
        {
            turns.RefillIfStuck();
            return true;
        }

        if (win.GoOn())
            return true;

        isAtRest = true;
        icons.Update();
        return LoseIfStuck();
    }

    /// <summary>To be called when the icon of something collected has reached the counter of its objective.</summary>
    public void IconArrived(int objective)
    {
        var wasAtRest = isAtRest;
        BeginInput();
        Events.Begin(BoardStage.Outcome);
        Objectives.IconArrived(objective);
        isAtRest = wasAtRest;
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
                    IconArrived(objective);
            }
        }
        while (!State.PreGameHasBeenWon && Rested());
    }

    /// <summary>A level is not lost while something is still on its way to an objective that it may finish.</summary>
    private bool LoseIfStuck() => isAtRest && !Objectives.IsAnyObjectiveFlying() && turns.LoseIfStuck();

    private void MoveBelts()
    {
        settling.SettleWithBones();
        belts.Move();
        settling.Settle();
    }

    /// <summary>After a chain the board waits for rest before it refills: the level may be won by then.</summary>
    private void GoOnAfterPowerup(bool wasChain)
    {
        settling.Settle();
        if (!wasChain)
            turns.RefillIfStuck();
    }

    private void BeginInput()
    {
        isAtRest = false;
        Events.Clear();
        Board.BeginInput();
    }
}
