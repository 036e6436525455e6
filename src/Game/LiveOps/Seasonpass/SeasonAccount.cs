namespace Pelorin;

/// <summary>What is saved of seasons beside the state of the running one.</summary>
public static class SeasonAccount
{
    /// <summary>A clock that jumps may lead back into them. Older ones are forgotten.</summary>
    private const int SeasonsRemembered = 16;

    extension(PlayerAccountService account)
    {
        /// <summary>When the season that the player is in begins: its name returns every year.</summary>
        public DateTime GetSeasonStart() => account.GenericGet("SeasonStart", DateTime.MinValue);

        public void SetSeasonStart(DateTime start) => account.GenericSet("SeasonStart", start, save: true);

        /// <summary>The start of the season that was announced last.</summary>
        public DateTime GetAnnouncedSeason() => account.GenericGet("AnnouncedSeason", DateTime.MinValue);

        public void SetAnnouncedSeason(DateTime start) => account.GenericSet("AnnouncedSeason", start, save: true);

        /// <summary>Bought for the next season.</summary>
        public List<SeasonpassTrack> GetTracksAhead() => account.GenericGet<List<SeasonpassTrack>>("SeasonTracksAhead", []);

        public void SetTracksAhead(List<SeasonpassTrack> tracks) => account.GenericSet("SeasonTracksAhead", tracks, save: true);

        public LeftSeason? GetLeftSeason(DateTime start) => account.GetLeftSeasons().Find(season => season.Start == start);

        public void AddLeftSeason(LeftSeason left) => account.GenericSet(
            "LeftSeasons",
            account.GetLeftSeasons().Where(season => season.Start != left.Start).TakeLast(SeasonsRemembered - 1).Append(left).ToList(),
            save: true);

        private List<LeftSeason> GetLeftSeasons() => account.GenericGet<List<LeftSeason>>("LeftSeasons", []);
    }
}

/// <summary>A season that the player has left, with everything paid out that it had brought.</summary>
public sealed record LeftSeason(DateTime Start, int Points, SeasonpassTrack[] Tracks);
