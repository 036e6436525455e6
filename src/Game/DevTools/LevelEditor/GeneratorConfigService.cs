/*
 * Reads and writes the "generator" list of the level text, one recipe for each generator number.
 * Numbers count from 1, so number 1 is at index 0. GridService calls AddMissingRecipes within each
 * drawing edit, which keeps the list long enough for SetConfig.
 */
namespace Pelorin.LevelEditor;

/// <summary>What the generators of the level make. Those with the same number make the same.</summary>
public sealed class GeneratorConfigService : IService
{
    private const string PlainBubbles = "100 ?";

    private static LevelConfigDataService Editor => ServiceManager.GetService<LevelConfigDataService>();

    /// <summary>A new generator begins with plain bubbles of any colour.</summary>
    public void AddMissingRecipes(LevelText text, LevelMap map)
    {
        // The highest number in use; the 0 keeps Max from throwing when there is no generator.
        // With 1 recipe and a generator numbered 3, two plain ones are appended.
        var needed = map.Cells.Values.Where(cell => cell.Piece.Type == BubbleType.Generator).Select(cell => cell.Count).DefaultIfEmpty(0).Max();
        var recipes = text.List("generator");
        if (recipes.Length < needed)
        {
            text.Change("generator", string.Join(", ", recipes.Concat(Enumerable.Repeat(PlainBubbles, needed - recipes.Length))));
        }
    }

    /// <summary>
    /// A number past the end of the list, or a recipe that can't be read, gives the plain bubbles.
    /// </summary>
    public GeneratorConfigStruct GetConfig(int number) =>
        Editor.Level.Text.List("generator") is var recipes && number <= recipes.Length && GeneratorRecipe.Read(default, recipes[number - 1]) is { } recipe
            ? recipe
            : GeneratorRecipe.Read(default, PlainBubbles)!.Value;

    public void SetConfig(int number, GeneratorConfigStruct config)
    {
        var recipes = Editor.Level.Text.List("generator");
        // The number must already have a recipe, or the index is out of range. An empty result is
        // stored as "0 ?", so the entry is never blank.
        recipes[number - 1] = GeneratorRecipe.Write(config) is { Length: > 0 } recipe ? recipe : "0 ?";
        Editor.Change(text => text.Change("generator", string.Join(", ", recipes)));
    }
}
