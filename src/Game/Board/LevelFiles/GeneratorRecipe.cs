namespace Pelorin.LevelFiles;

/// <summary>What a generator makes, by weight and in the signs of the map: "90 ? 10 n". "keys 20" brings a key in every fifth piece.</summary>
internal static class GeneratorRecipe
{
    public static GeneratorConfigStruct? Read(BubblePosition generator, string recipe)
    {
        var chances = new List<GeneratorSpawnChance>();
        var keys = 0;
        foreach (var pair in recipe.Split(' ', StringSplitOptions.RemoveEmptyEntries).Chunk(2))
        {
            if (pair is ["keys", var share] && int.TryParse(share, out keys))
            {
                continue;
            }

            if (pair is not [var weight, var sign] || !int.TryParse(weight, out var chance) || CellSign.Read(sign) is not { } made)
            {
                return null;
            }

            chances.Add(new(made.Piece, chance));
        }

        return new(generator, [.. chances], IconFor(chances), keys);
    }

    public static string Write(GeneratorConfigStruct generator) => string.Join(' ',
    [
        .. generator.SpawnChances.Where(chance => chance.SpawnChance > 0).Select(chance => $"{chance.SpawnChance} {CellSign.Write(chance.BubbleTypeWithColor)}"),
        .. generator.KeySpawnChance > 0 ? [$"keys {generator.KeySpawnChance}"] : Array.Empty<string>(),
    ]);

    /// <summary>The generator shows what is special about it.</summary>
    private static string IconFor(List<GeneratorSpawnChance> chances) => chances
        .Select(chance => chance.BubbleTypeWithColor)
        .OrderBy(piece => piece.Type == BubbleType.Normal ? 1 : 0)
        .Select(piece => piece.ToString())
        .FirstOrDefault("");
}
