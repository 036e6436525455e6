namespace Pelorin.Manager;

/// <summary>Chooses what is played after the last level: three normal levels, then a harder one, and so on.</summary>
internal static class ReplayLevels
{
    /// <summary>They have numbers from here on.</summary>
    public const int FirstId = 100000;

    private const int NormalInARow = 3;

    /// <summary>The number that players read of the level that comes next: after the last one each win counts on.</summary>
    public static int NumberOf(int levelId) => levelId < FirstId
        ? levelId
        : ServiceManager.GetService<ConfigWrapper>().GetGameConstantTemplate().MaxLevelId
            + ServiceManager.GetService<PlayerAccountService>().GetFinishedLevelsReservedPool().Count + 1;

    /// <param name="finished">The replay levels that were won, in that order.</param>
    public static int DrawNext(IReadOnlyList<ObjectivesTemplate> objectives, IReadOnlyList<int> finished, RandomSource random)
    {
        var last = finished.TakeLast(NormalInARow + 1)
            .Select(id => objectives.FirstOrDefault(row => row.LevelId == id)?.Difficulty ?? DifficultyEnum.Normal);
        var wanted = NextDifficulty(last, random);
        var replays = objectives.Where(row => row.LevelId >= FirstId).ToList();
        IReadOnlyList<ObjectivesTemplate>[] choices = [replays.Where(row => row.Difficulty == wanted).ToList(), replays, objectives];
        return random.Pick(choices.First(rows => rows.Count > 0)).LevelId;
    }

    public static DifficultyEnum NextDifficulty(IEnumerable<DifficultyEnum> last, RandomSource random)
    {
        var normalAtTheEnd = last.Reverse().TakeWhile(difficulty => difficulty == DifficultyEnum.Normal).Count();
        return normalAtTheEnd switch
        {
            NormalInARow when random.Chance(0.5f) => DifficultyEnum.Difficult,
            NormalInARow => DifficultyEnum.VeryDifficult,
            _ => DifficultyEnum.Normal,
        };
    }
}
