/*
 * Builds the rules of one play and hands them to each other through their constructors. A rule is
 * made after those it takes, as a field read too early would pass on null: padlocks come before
 * removals, removals before bones, bones before settling, settling before the chain. The rules
 * work on the same Board and report to the same Events, and Tap, Rested and the other inputs call
 * them.
 */
namespace Pelorin.BubbleMinigame.Rules;

// The rules of a level and what each of them needs of the others.
public sealed partial class LevelPlay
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
    private readonly StartPowerups startPowerups;
    private readonly LevelBoosters boosters;
    private readonly MagicHand magicHand;
    private readonly TurnFlow turns;
    private readonly BoughtTurns boughtTurns;
    private readonly SpecialIcons icons;
    private readonly WinSequence win;

    /// <summary>
    /// Deal tries a seed on one play and returns a second one built from the same arguments, so the
    /// result must depend on these arguments alone.
    /// </summary>
    public LevelPlay(LevelLayout level, IReadOnlyList<ObjectiveDataForConfig> objectives, BoardConstants constants, ulong seed)
    {
        // One generator serves all rules that draw, so an added or moved draw in one shifts the
        // numbers that the others get from the same seed.
        var random = new BoardRandom(seed);
        Board = new(level);
        Groups = new(Board, constants.MinimalBubbleAmount);
        Objectives = new(objectives, Board, Events, State);
        UnlockedColors = new(level.Record.AllowedBubbleColors);
        Carpets = new(level, Events, Objectives);

        refills = new(Board, Events, random, UnlockedColors);
        padlocks = new(Board, Events, random);
        // Taking a piece off releases its key, so removals need the padlocks. Padlocks get
        // removals only as an argument of Open, which keeps the two from needing each other here.
        removals = new(Board, Events, State, Objectives, padlocks);
        generators = new(Board, Events, random, State, UnlockedColors, Objectives, padlocks);
        bones = new(Board, Events, removals);
        belts = new(Board, Events);
        settling = new(new Falls(Board, Events), generators, padlocks, bones, removals);
        Score = new(Board, Events, constants, State, Carpets, refills, Objectives);
        Rewards = new(Board, Events, random, constants, removals);

        var swaps = new Swaps(Board, Events, Objectives, padlocks);
        var shelves = new FlowerShelves(Board, Events, random, Objectives);
        var hits = new Hits(Board, Events, Score, removals, shelves);
        soap = new(Board, Events, random, swaps);
        pops = new(Board, Events, State, Groups, Score, hits, Carpets, new ClosedFlowers(Board, Events), shelves, soap, Rewards);

        chain = new(Board, Events, new PowerupEffects(Board, Events, hits, removals, swaps, Carpets, shelves), settling);
        startPowerups = new(Board, Events, random, UnlockedColors, swaps);
        boosters = new(
            State,
            new Hammer(Events, hits, shelves),
            new ColorBangBooster(Board, Events, swaps, chain),
            new CrystalBall(Board, Events, random, Groups, swaps));
        magicHand = new(Board, Events, Carpets);

        turns = new(Board, Events, State, Groups, refills, bones);
        boughtTurns = new(Board, Events, random, State, UnlockedColors, refills, removals);
        icons = new(Board, Events, State, Groups, Rewards);
        // Dismantling gets the same pops and chain as a tap; GameHasBeenWon is what makes their
        // removals pay coins by then.
        win = new(
            Events,
            State,
            refills,
            new BonusPowerups(Board, Events, random, Score, swaps),
            new Dismantling(Board, random, Groups, pops, chain, settling));
    }
}
