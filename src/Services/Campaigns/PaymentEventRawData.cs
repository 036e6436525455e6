namespace Vostrel.FullscreenPopups;

/// <summary>A campaign as the server sends it. Moments are seconds since 1970; -1 as a bound is none.</summary>
public sealed class PaymentEventRawData
{
    public string Id { get; set; } = "";

    public long Start { get; set; }

    /// <summary>-1 where only <see cref="CampaignEndDate"/> says when it ends.</summary>
    public long End { get; set; }

    public long CampaignEndDate { get; set; }

    public int MinUserLevel { get; set; }

    public int MaxUserLevel { get; set; }

    /// <summary>Only for players who came from there.</summary>
    public string UserRef { get; set; } = "";

    public int Interval { get; set; }

    public bool ShowOnlyForPremiumUser { get; set; }

    /// <summary>Only for players who have been there since.</summary>
    public long ShowAfterRegistrationDate { get; set; }

    /// <summary>Of its texts and pictures.</summary>
    public string Language { get; set; } = "";

    /// <summary>The store that it is meant for.</summary>
    public string Store { get; set; } = "";

    public string BackgroundImageURL { get; set; } = "";

    public string BackgroundColor { get; set; } = "";

    public string ButtonImageURL { get; set; } = "";

    public string EventIconPath { get; set; } = "";

    /// <summary>A name from <see cref="FullscreenPopups.ButtonTarget"/>.</summary>
    public string ButtonTarget { get; set; } = "";

    /// <summary>A web page that the button opens in place of its target.</summary>
    public string ExternalLink { get; set; } = "";

    /// <summary>It has no cross, and once confirmed it never comes back.</summary>
    public bool ForceConfirmation { get; set; }

    public string Header { get; set; } = "";

    public string Message { get; set; } = "";

    public bool ShowTimer { get; set; }

    /// <summary>Wins over the timer.</summary>
    public bool ShowDate { get; set; }

    public string TextStyleTimer { get; set; } = "";

    public string TextStyleEnd { get; set; } = "";

    public string PaymentEventIdentifier { get; set; } = "";
}
