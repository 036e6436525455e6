namespace Pelorin.SheetPacker;

/// <summary>Counts where the content ends, so that nobody has to keep the constants in step with it.</summary>
internal static class LastIds
{
    public static void Enter(GameConstantTemplate constants, IReadOnlyCollection<int> levels, IReadOnlyCollection<int> cutscenes)
    {
        constants.MaxLevelId = Enumerable.Range(1, levels.Count).TakeWhile(levels.Contains).LastOrDefault();
        constants.MaxCutsceneId = cutscenes.DefaultIfEmpty().Max();
    }
}
