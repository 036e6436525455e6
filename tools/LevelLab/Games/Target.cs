namespace Pelorin.LevelLab.Games;

/// <summary>How often players should win a level, and how fast.</summary>
/// <param name="LeastWins">Of a careful player, in percent.</param>
/// <param name="LeastGreedyWins">Nobody should have to be careful to win now and then.</param>
/// <param name="MostRounds">Of a careful player, on average.</param>
internal readonly record struct Target(double LeastWins, double MostWins, double LeastGreedyWins, double MostTaps, double MostRounds)
{
    /// <summary>The last rounds should be as good as the first: mostly there are several groups to choose from.</summary>
    private const double MostWithoutChoice = 40;

    /// <summary>Whoever buys a fresh board after a loss should mostly win with it.</summary>
    private const double LeastSaved = 60;

    private const int LeastTaps = 20;
    private const int MostPatientTaps = 160;
    private const int LeastGainOfCare = 10;
    private const int LastEasyLevel = 5;

    public static Target For(DrawnLevel level) => level.Difficulty switch
    {
        _ when level.Record.Id <= LastEasyLevel => new(100, 100, 95, 80, 6),
        DifficultyEnum.Normal => new(85, 99, 45, 80, 6),
        DifficultyEnum.Difficult => new(60, 80, 15, 80, 7),
        _ => new(40, 60, 5, 110, 9),
    };

    public double Middle => (LeastWins + MostWins) / 2;

    /// <summary>0 well within the target; grows with every percent, every tap, and most with every round beyond.</summary>
    public double DistanceTo(Figures careful)
    {
        var margin = (MostWins - LeastWins) / 5;
        return Beyond(careful.WinRate, LeastWins + margin, MostWins - margin)
            + Beyond(careful.Taps, LeastTaps + 2, MostTaps - 10)
            + 10 * Beyond(careful.Rounds, 0, MostRounds - 0.2)
            + Beyond(careful.WithoutChoice, 0, MostWithoutChoice - 3);
    }

    public double DistanceTo(Figures careful, Figures greedy) =>
        DistanceTo(careful) + Math.Max(0, LeastGreedyWins * 1.1 - greedy.WinRate) / 2;

    public string Judge(Figures careful, Figures greedy, Figures patient) =>
        careful.WinRate < LeastWins ? "too hard"
        : careful.WinRate > MostWins ? "too easy"
        : careful.Taps < LeastTaps ? "too short"
        : careful.Taps > MostTaps || careful.Rounds > MostRounds ? "too long"
        : careful.WithoutChoice > MostWithoutChoice ? "leaves no choice"
        : greedy.WinRate < LeastGreedyWins ? "needs care"
        : patient.Taps > MostPatientTaps ? "drags"
        : careful.Saved < LeastSaved ? "paid in vain"
        : LeastWins < 100 && careful.WinRate - greedy.WinRate < LeastGainOfCare ? "asks for nothing"
        : "";

    private static double Beyond(double value, double least, double most) => Math.Max(0, Math.Max(least - value, value - most));
}
