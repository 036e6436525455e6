/*
 * Compares special pieces and cells with the settings or partners they depend on and yields a
 * LevelProblem for each mismatch. FindProblems runs these iterators only once the shape check has
 * found nothing that prevents play, since they read the level through Cells, which indexes the
 * arrays of each run. A mismatch prevents play only where a value names no existing piece or belt;
 * the others are reported and the level stays playable.
 */
namespace Pelorin.BubbleMinigame.Rules;

/// <summary>What needs something else to make sense: generators, belts, shelves, padlocks and keys.</summary>
public static partial class LevelCheck
{
    private static IEnumerable<LevelProblem> FindGeneratorProblems(LevelRecord level)
    {
        foreach (var (cell, piece, _) in Cells(level))
        {
            if (piece.Type != BubbleType.Generator)
            {
                continue;
            }

            // Matches settings by position, so both a missing and a doubled entry show up as a
            // count other than 1. A missing chance list counts as empty.
            var configs = level.GeneratorConfigs.Where(config => config.BubblePosition == cell).ToArray();
            var chances = configs.SelectMany(config => config.SpawnChances ?? []).ToArray();
            // Tested first because only this problem prevents play, and one problem is reported
            // per generator. A single setting with an empty list passes here and ends at the last
            // branch, its sum being 0.
            if (!chances.All(chance => Exists(chance.BubbleTypeWithColor)))
            {
                yield return new("A generator makes something that does not exist.", cell, PreventsPlay: true);
            }
            else if (configs.Length != 1)
            {
                yield return new("A generator needs one list of what it makes.", cell);
            }
            else if (chances.Any(chance => chance.SpawnChance < 0) || chances.Sum(chance => chance.SpawnChance) <= 0)
            {
                yield return new("A generator makes nothing.", cell);
            }
        }
    }

    /// <summary>
    /// NoColor is accepted only for types that have no colour, and Nothing is not accepted as a
    /// piece.
    /// </summary>
    private static bool Exists(BubbleTypeWithColor piece) =>
        piece.Type != BubbleType.Nothing && Enum.IsDefined(piece.Type) && Enum.IsDefined(piece.Color)
        && (piece.Color != BubbleColor.NoColor || !piece.Type.HasColor);

    private static IEnumerable<LevelProblem> FindBeltProblems(LevelRecord level)
    {
        // ToDictionary throws on a repeated position; the shape check rules that out by refusing
        // repeated columns and overlapping runs.
        var cells = Cells(level).ToDictionary(cell => cell.Position);
        foreach (var (cell, _, belt) in cells.Values.Where(cell => cell.Special.Type == SpecialCellType.ConveyerBelt))
        {
            // Has to come before Target, which is asked only about belt types that are defined.
            if (!Enum.IsDefined((ConveyorBeltType)belt.Id))
            {
                yield return new("There is no such belt.", cell, PreventsPlay: true);
                continue;
            }

            // A target outside the cells of the level fails the lookup. An empty target cell is
            // enough by itself; an occupied one must be a belt with the same ExtraId.
            var leadsOn = cells.TryGetValue(((ConveyorBeltType)belt.Id).Target().From(cell), out var target)
                && (target.Piece.Type == BubbleType.Nothing
                    || target.Special.Type == SpecialCellType.ConveyerBelt && target.Special.ExtraId == belt.ExtraId);
            if (!leadsOn)
            {
                yield return new("A belt leads neither to another of its group nor to an empty cell.", cell);
            }
        }
    }

    private static IEnumerable<LevelProblem> FindPartnerProblems(LevelRecord level)
    {
        foreach (var (cell, piece, special) in Cells(level))
        {
            if (special.Type == SpecialCellType.FlowerShelf && piece.Type != BubbleType.FlowerPot)
            {
                yield return new("A shelf needs a flower pot.", cell);
            }

            // Comparing the two tests with != reports either half without the other. The shelf
            // rule above works one way only: a flower pot without a shelf passes.
            if (special.Type == SpecialCellType.Padlock != (piece.Type == BubbleType.PadlockBlocker))
            {
                yield return new("A padlock needs both its piece and its special cell.", cell);
            }

            if (special.Type == SpecialCellType.PadlockKey && !piece.Type.IsPlain)
            {
                yield return new("Only plain pieces carry keys.", cell);
            }
        }
    }

    private static IEnumerable<LevelProblem> FindPadlockProblems(LevelRecord level)
    {
        var padlocks = IdsOf(SpecialCellType.Padlock);
        var keys = IdsOf(SpecialCellType.PadlockKey);

        // Ids from 0 up tie one padlock to one key; negative ids are interchangeable and only
        // counted below. With padlocks 3, -1, -1 and keys 3, -1, id 3 is matched, but two negative
        // padlocks face one negative key.
        foreach (var id in padlocks.Concat(keys).Where(id => id >= 0).Distinct())
        {
            if (padlocks.Count(other => other == id) != 1 || keys.Count(other => other == id) != 1)
            {
                yield return new($"Padlock {id} needs one key, and the key one padlock.");
            }
        }

        // Unequal numbers are accepted as soon as one generator has a chance above 0 to bring
        // keys.
        if (padlocks.Count(id => id < 0) != keys.Count(id => id < 0) && level.GeneratorConfigs.All(generator => generator.KeySpawnChance <= 0))
        {
            yield return new("There are not as many keys as padlocks.");
        }

        int[] IdsOf(SpecialCellType type) =>
            [.. Cells(level).Where(cell => cell.Special.Type == type).Select(cell => cell.Special.Id)];
    }
}
