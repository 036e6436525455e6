namespace Pelorin;

/// <summary>Section "Game" of the settings: addresses and keys that differ between editions of the game.</summary>
public sealed class GameSettings
{
    public static GameSettings Current => Runtime.Current.Belongings.Get<Loaded>().Settings;

    /// <summary>Shows development variants, writes all that happens to the console, and marks the player as a developer in statistics and crash reports.</summary>
    public bool DevMode { get; set; }

    public string SupportUrl { get; set; } = "";

    public string PrivacyUrl { get; set; } = "";

    public string TermsUrl { get; set; } = "";

    public string ImprintUrl { get; set; } = "";

    /// <summary>What the makers of the game do with data; {0} stands for the language.</summary>
    public string MakerPrivacyUrl { get; set; } = "";

    /// <summary>What whoever measures the game's use says about it.</summary>
    public string AnalyticsPrivacyUrl { get; set; } = "";

    /// <summary>The address of the game's page in the store, up to the game's identifier.</summary>
    public string StoreLinkPrefix { get; set; } = "";

    private sealed class Loaded
    {
        public GameSettings Settings { get; } = Runtime.Current.Platform.Settings.Read<GameSettings>("Game");
    }
}
