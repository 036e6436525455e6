namespace Vostrel.FullscreenPopups;

/// <summary>A campaign that is ready to be shown.</summary>
public sealed class PaymentEventData
{
    public required string EventId { get; init; }

    /// <summary>By the player's clock; none for a campaign without an end.</summary>
    public DateTime? EventEndDate { get; init; }

    public int IntervalInSeconds { get; init; }

    public Texture? BackgroundTexture { get; set; }

    public Texture? ButtonTexture { get; set; }

    public Texture? EventIcon { get; set; }

    public ButtonTarget ButtonTarget { get; init; }

    /// <summary>None for the popup's own.</summary>
    public Color? BackgroundColor { get; init; }

    public bool ForceConfirmation { get; init; }

    public string Header { get; init; } = "";

    public string Message { get; init; } = "";

    public bool ShowTimer { get; init; }

    /// <summary>When it ends, in words; <see cref="CampaignTexts.TimeMark"/> in it stands for the time that is left.</summary>
    public string TranslatedText { get; init; } = "";

    public string PaymentEventIdentifier { get; init; } = "";

    /// <summary>What the button opens, if it opens a web page.</summary>
    public string ShopUrl { get; init; } = "";

    /// <summary>Empty where the game has a word for the target.</summary>
    public string ButtonText { get; init; } = "";

    /// <summary>Days, hours, minutes and seconds; no less than none.</summary>
    public string GetRemainingTime(DateTime now) => (EventEndDate > now ? EventEndDate.Value - now : TimeSpan.Zero).ToString(@"dd\:hh\:mm\:ss");

    public static Sprite? GetSprite(Texture? texture) => texture == null ? null : Sprite.Whole(texture);
}
