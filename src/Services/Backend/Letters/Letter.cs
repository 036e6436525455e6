using System.Text.Json.Serialization;

namespace Vostrel.Services.Backend;

/// <summary>Something that friends of the clinic send to the player: a row of the sheet "Letters".</summary>
public sealed class Letter
{
    /// <summary>Not before this day; the first one that the player is there counts as 1.</summary>
    public int FromDay { get; set; }

    public LetterKind Kind { get; set; }

    public string Title { get; set; } = "";

    public string Text { get; set; } = "";

    /// <summary>The sprite that comes with a letter, or that is the postcard.</summary>
    public string Picture { get; set; } = "";

    /// <summary>What is in a gift.</summary>
    public string Package { get; set; } = "";

    /// <summary>A postcard waits for players who have come so far.</summary>
    public int FromLevel { get; set; }

    /// <summary>Servers and savegames know it by this.</summary>
    [JsonIgnore]
    public string Id => $"letter-{FromDay}";
}

public enum LetterKind
{
    Letter = 0,
    Gift = 1,
    Postcard = 2,
}
