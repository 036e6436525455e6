namespace Vostrel.Services.Backend;

/// <summary>What has arrived so far.</summary>
internal sealed class LetterRecord
{
    /// <summary>Days of the player's calendar.</summary>
    public DateOnly? FirstDay { get; set; }

    public DateOnly LastDay { get; set; }

    /// <summary>So many have come, in the order of the sheet.</summary>
    public int Arrived { get; set; }

    /// <summary>The last one is a gift that the player may not have yet.</summary>
    public bool IsGiftOpen { get; set; }
}
