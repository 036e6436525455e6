namespace Pelorin.LevelLab.Months;

/// <summary>
/// Somebody who never pays: three sittings a day, no booster, no powerup and no diamond, the cheapest look as soon as the
/// coins suffice. Real players have more to help them.
/// </summary>
/// <param name="economy">What things cost.</param>
/// <param name="story">Games of each level of the way through the game, any of which may happen.</param>
/// <param name="later">The same for the levels that come when all are won.</param>
/// <param name="savesEvery">So many lost boards, and one is saved with coins; 0 for never.</param>
/// <param name="random">Their luck.</param>
internal sealed class FreePlayer(Economy economy, PlayedLevel[][] story, PlayedLevel[][] later, int savesEvery, Random random)
{
    private const int Days = 30;
    private const int SecondsPerSitting = 20 * 60;
    private const int SecondsBetweenSittings = 5 * 60 * 60;
    private const int SecondsPerTap = 3;
    private const int SecondsAround = 35;

    private int games;
    private int gamesAtLastLook;
    private int losses;
    private int lossesInARow;
    private int level;
    private double lives = economy.Constants.MaxPlayerLifes;

    public int Coins { get; private set; } = economy.Constants.StartPlayerCoins;

    public int Looks { get; private set; }

    /// <summary>At the end of each day.</summary>
    public List<int> LooksByDay { get; } = [];

    /// <summary>When the last level of the story was won; none if it never was.</summary>
    public int? StoryDoneOnDay { get; private set; }

    public int LongestLosingStreak { get; private set; }

    /// <summary>In games, between two looks.</summary>
    public int LongestWait { get; private set; }

    public int Sittings { get; private set; }

    public int SittingsWithoutLives { get; private set; }

    public FreePlayer Live()
    {
        for (var day = 0; day < Days; day++)
        {
            Coins += economy.CoinsOnDay(day);
            for (var sitting = 0; sitting < 3; sitting++)
            {
                Sit(day + 1);
                Rest(sitting == 2 ? 24 * 60 * 60 - 2 * SecondsBetweenSittings : SecondsBetweenSittings);
            }

            LooksByDay.Add(Looks);
        }

        return this;
    }

    private void Sit(int day)
    {
        Sittings++;
        for (var seconds = 0; seconds < SecondsPerSitting;)
        {
            if (lives < 1)
            {
                SittingsWithoutLives++;
                return;
            }

            var taken = Play(day);
            seconds += taken;
            Rest(taken);
        }
    }

    /// <returns>Seconds that it took.</returns>
    private int Play(int day)
    {
        games++;
        var levels = level < story.Length ? story[level] : later[(level - story.Length) % later.Length];
        var game = levels[random.Next(levels.Length)];
        var (end, taps) = (game.First, game.First.Taps);
        var price = economy.Constants.BuyTurnsCoinFirstRefill;
        if (!end.IsWon && savesEvery > 0 && ++losses % savesEvery == 0 && Coins >= price)
        {
            Coins -= price;
            end = game.WithFreshBoard;
            taps += end.Taps;
        }

        if (end.IsWon)
        {
            Win(end.Coins, day);
        }
        else
        {
            lives--;
            LongestLosingStreak = Math.Max(LongestLosingStreak, ++lossesInARow);
        }

        return SecondsAround + taps * SecondsPerTap;
    }

    private void Win(int coins, int day)
    {
        lossesInARow = 0;
        Coins += economy.Constants.CoinsForWonGame + coins;
        if (++level == story.Length)
        {
            StoryDoneOnDay = day;
        }

        while (Looks < economy.Looks.Length && Coins >= economy.Looks[Looks])
        {
            Coins -= economy.Looks[Looks++];
            LongestWait = Math.Max(LongestWait, games - gamesAtLastLook);
            gamesAtLastLook = games;
        }
    }

    private void Rest(int seconds) => lives = Math.Min(
        economy.Constants.MaxPlayerLifes, lives + (double)seconds / economy.Constants.WaitTimeForNewLifeInSeconds);
}
