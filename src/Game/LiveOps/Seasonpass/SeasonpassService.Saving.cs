namespace Manager;

public sealed partial class SeasonpassService
{
    /// <summary>It changes with nearly every win, so it is written every time.</summary>
    public bool Serialized { get => false; set { } }

    public bool DeSerialized { get; set; }

    /// <summary>Nothing while there is no season.</summary>
    public string Serialize() => saved.ActivePass == null
        ? ""
        : JsonText.Write(saved with { PurchasedTracks = [.. saved.PurchasedTracks.Distinct()] });

    public void Deserialize(string text)
    {
        saved = text.Length == 0 ? new() : JsonText.Read<SaveData>(text, JsonRules.FillLists) ?? new();
        season = saved.ActivePass is { } name ? FindSeason(name) : null;
    }

    /// <summary>The first savegames don't say when it began. Then it is the last one of that name.</summary>
    private static SeasonpassTemplate? FindSeason(string name)
    {
        var seasons = Sheets.GetAllSeasonpassTemplates();
        if (Account.GetSeasonStart() == DateTime.MinValue && seasons.LastOrDefault(season => season.Name == name && season.Start < Now) is { } last)
        {
            Account.SetSeasonStart(last.Start);
        }

        return SeasonCalendar.Find(seasons, name, Account.GetSeasonStart());
    }

    /// <summary>The player's way through the running season.</summary>
    private sealed record SaveData
    {
        /// <summary>The name of the season.</summary>
        public string? ActivePass { get; set; }

        /// <summary>The packages that were paid out.</summary>
        public List<string> CollectedRewards { get; init; } = [];

        public List<SeasonpassTrack> PurchasedTracks { get; init; } = [SeasonpassTrack.Free];

        public int Points { get; set; }

        /// <summary>Since the last win.</summary>
        public int TimesLevelLost { get; set; }
    }
}
