namespace Pelorin.LevelLab.Games;

/// <summary>How often and how fast a careful player should win a level.</summary>
internal readonly record struct Target(double LeastWins, double MostWins, double MostTaps)
{
    private const int LeastTaps = 20;
    private const int LastEasyLevel = 8;

    public static Target For(DrawnLevel level) => level.Difficulty switch
    {
        _ when level.Record.Id <= LastEasyLevel => new(100, 100, 80),
        DifficultyEnum.Normal => new(85, 99, 80),
        DifficultyEnum.Difficult => new(60, 80, 80),
        _ => new(40, 60, 110),
    };

    public double Middle => (LeastWins + MostWins) / 2;

    /// <summary>0 well within the target; grows with every percent and every tap beyond.</summary>
    public double DistanceTo(Figures careful)
    {
        var margin = (MostWins - LeastWins) / 4;
        return Beyond(careful.WinRate, LeastWins + margin, MostWins - margin) + Beyond(careful.Taps, LeastTaps + 4, MostTaps - 10);
    }

    public string Judge(Figures careful) =>
        careful.WinRate < LeastWins ? "too hard"
        : careful.WinRate > MostWins ? "too easy"
        : careful.Taps < LeastTaps ? "too short"
        : careful.Taps > MostTaps ? "too long"
        : "";

    private static double Beyond(double value, double least, double most) => Math.Max(0, Math.Max(least - value, value - most));
}
