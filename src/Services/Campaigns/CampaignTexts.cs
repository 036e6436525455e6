using System.Globalization;

namespace Vostrel.FullscreenPopups;

/// <summary>What a popup says about the end of a campaign, put together from texts of the server.</summary>
internal static class CampaignTexts
{
    public const string TimeMark = "<TIME>";

    /// <summary>In letters, with tags: a longer one leaves no room for the button.</summary>
    private const int LongestText = 400;

    private const string DateMark = "<DATE>";
    private const string TextMark = "<PLACEHOLDER>";

    public static string Write(PaymentEventRawData campaign, DateTime end, IReadOnlyDictionary<string, string> texts)
    {
        if (campaign.ShowDate)
        {
            var day = end.ToString(DatePatternWithoutWeekday(campaign.Language), CultureFor(campaign.Language));
            return Fill(campaign.TextStyleEnd, texts.GetValueOrDefault("fullscreenpopup_end_text", DateMark))
                .Replace(DateMark, $"{day} {end.ToString("T", CultureInfo.CurrentCulture)}");
        }

        return campaign.ShowTimer ? Fill(campaign.TextStyleTimer, texts.GetValueOrDefault("fullscreenpopup_timer_text", TimeMark)) : "";
    }

    /// <summary>The longest part of a date in words that doesn't name the day of the week.</summary>
    /// <param name="tag">Of a language; empty for the player's own.</param>
    public static string DatePatternWithoutWeekday(string tag)
    {
        var forms = CultureFor(tag).DateTimeFormat;
        var whole = forms.LongDatePattern;
        return forms.GetAllDateTimePatterns()
            .Where(pattern => whole.Contains(pattern) && !pattern.Contains("ddd"))
            .MaxBy(pattern => pattern.Length) ?? whole;
    }

    private static string Fill(string style, string text)
    {
        var filled = style.Length == 0 ? text : style.Replace(TextMark, text);
        return filled[..Math.Min(LongestText, filled.Length)];
    }

    private static CultureInfo CultureFor(string tag)
    {
        try
        {
            return tag.Length == 0 ? CultureInfo.CurrentCulture : CultureInfo.GetCultureInfo(tag);
        }
        catch (CultureNotFoundException)
        {
            return CultureInfo.CurrentCulture;
        }
    }
}
