/*
 * Plays a game with random inputs and hashes the events it reports. Of creates the game, Play
 * feeds it up to 80 inputs, and Add mixes in the events after each step. Inputs come from a seeded
 * Random, so the same rules and seed give the same number. A change to the order of draws, of
 * calls or of hashed fields changes the prints even if the rules stay the same.
 */
namespace Pelorin.LevelLab.Replays;

/// <summary>One number for everything that happens in a game: the same on every machine, or levels can't be replayed.</summary>
internal sealed class Fingerprint
{
    private const int Inputs = 80;
    /// <summary>
    /// This and the starting value of print are the constants of 64-bit FNV-1a, fed here with whole
    /// ints instead of bytes.
    /// </summary>
    private const ulong Prime = 0x100000001B3;

    private readonly LevelPlay play;
    private readonly BubblePosition[] cells;
    private readonly Random random;
    private ulong print = 0xCBF29CE484222325;

    private Fingerprint(LevelLayout level, ObjectiveDataForConfig[] objectives, int seed)
    {
        play = new LevelPlay(level, objectives, new(), (ulong)seed);
        cells = [.. level.GetAllValidBubblePositions()];
        random = new Random(seed);
    }

    public static ulong Of(LevelLayout level, ObjectiveDataForConfig[] objectives, int seed)
    {
        var game = new Fingerprint(level, objectives, seed);
        game.Play();
        return game.print;
    }

    private void Play()
    {
        play.Start();
        Add();
        for (var input = 0; input < Inputs && play.State.Phase != LevelPhase.Cleared; input++)
        {
            // Lands the icons in flight before the next input. The loop ends only because each
            // arrival lowers a count.
            while (play.Objectives.All.FirstOrDefault(objective => objective.IconsInFlight > 0) is { } objective)
            {
                play.IconArrived(objective.Number);
                Add();
            }

            // An act is made only when Rested returns false; either way the turn uses up one of
            // the 80 inputs.
            if (!play.Rested())
            {
                Act(cells[random.Next(cells.Length)]);
            }

            Add();
        }
    }

    private void Act(BubblePosition cell)
    {
        // Of ten draws, 0 is a booster, 1 a combination and 2 a refill if the game is over.
        // Otherwise 2 to 7 tap a group, if there is one. What remains taps the cell as it is, even
        // if nothing there can pop, so refused inputs are covered too.
        switch (random.Next(10))
        {
            case 0:
                play.UseBooster((BoosterType)random.Next(1, 4), cell);
                break;
            case 1:
                play.Combine(cell, ((Direction)random.Next(6)).From(cell));
                break;
            case 2 when play.State.GameOver:
                play.BuyRefill();
                break;
            case < 8 when play.Groups.All is { Length: > 0 } groups:
                play.Tap(groups[random.Next(groups.Length)].First);
                break;
            default:
                play.Tap(cell);
                break;
        }
    }

    private void Add()
    {
        foreach (var happened in play.Events.All)
        {
            Add((int)happened.Kind, (int)happened.Stage, happened.Ring, (int)happened.Reason, happened.Step, happened.Piece, happened.Amount);
            Add((int)happened.Identity.Color, (int)happened.Identity.Type, happened.From.Column, happened.From.Row, happened.To.Column, happened.To.Row);
        }
    }

    private void Add(params ReadOnlySpan<int> numbers)
    {
        foreach (var number in numbers)
        {
            // The product wraps around at 64 bits, and a negative number such as row -5 enters as
            // 4294967291.
            print = (print ^ (uint)number) * Prime;
        }
    }
}
