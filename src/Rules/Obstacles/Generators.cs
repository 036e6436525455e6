/*
 * Refills the board from its generators. SetUp pairs each usable config with the piece on its cell
 * and has to run once, after the generators are on the board, since it only ever appends. Produce
 * then lets each of them fill the gap below it through Fill, which draws every piece with Draw and
 * reports it as an event.
 */
namespace Pelorin.BubbleMinigame.Rules;

/// <summary>Machines that fill the free cells below them with new pieces, drawn by weight from a table of the level.</summary>
internal sealed class Generators(
    Board board,
    BoardEvents events,
    BoardRandom random,
    LevelState state,
    UnlockedColors colors,
    LevelObjectives objectives,
    Padlocks padlocks)
{
    private readonly List<(Piece Generator, GeneratorConfigStruct Config)> generators = [];

    public void SetUp()
    {
        foreach (var config in board.Level.Record.GeneratorConfigs)
        {
            // A missing table or one whose weights add up to 0 leaves the generator idle, because
            // Draw needs a positive total.
            if (board[config.BubblePosition] is { Type: BubbleType.Generator } generator && config.SpawnChances?.Sum(chance => chance.SpawnChance) > 0)
            {
                generators.Add((generator, config));
            }
        }
    }

    public void Produce()
    {
        if (generators.Count == 0 || state.PreGameHasBeenWon)
        {
            return;
        }

        events.Begin(BoardStage.Produce);
        foreach (var (generator, config) in generators)
        {
            events.Ring = 0;
            Fill(generator, config);
        }
    }

    private void Fill(Piece generator, GeneratorConfigStruct config)
    {
        var column = board.Level.Column(Grid.ColumnOf(generator.Cell));
        var own = column.IndexOf((short)generator.Cell);
        var lowestFree = own;
        // Columns list their cells from the bottom up. With the generator at index 5, indexes 3
        // and 4 free and 2 taken, this stops at 3, and 3 and 4 are filled in that order.
        while (lowestFree > 0 && board[column[lowestFree - 1]] is null)
        {
            lowestFree--;
        }

        foreach (var cell in column[lowestFree..own])
        {
            var piece = board.Add(colors.Resolve(Draw(config.SpawnChances), random), cell);
            events.Moved(BoardEventKind.Produced, piece, generator.Cell);
            events.Ring++;

            if (piece.Type == BubbleType.SoapBubble)
            {
                // The new soap may be of a wanted colour, so what is left to collect has to be
                // counted again.
                objectives.RecountSoap();
            }

            // A chance of 0 still brings a key once in a hundred pieces: levels are measured with it.
            if (piece.Type == BubbleType.Normal && config.KeySpawnChance >= random.Below(100))
            {
                padlocks.GiveKey(piece);
            }
        }
    }

    private BubbleTypeWithColor Draw(GeneratorSpawnChance[] chances)
    {
        var total = 0;
        foreach (var chance in chances)
        {
            total += chance.SpawnChance;
        }

        // With weights 3 and 1 the total is 4: 0 to 2 give the first entry, while 3 is lowered to
        // 0 and gives the second.
        var drawn = random.Below(total);
        foreach (var chance in chances)
        {
            if (drawn < chance.SpawnChance)
            {
                return chance.BubbleTypeWithColor;
            }

            drawn -= chance.SpawnChance;
        }

        return chances[0].BubbleTypeWithColor;
    }
}
