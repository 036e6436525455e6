/*
 * Checks that a countdown of a day or more shows days and hours without minutes, and that a
 * negative one reads as zero.
 */
namespace Pelorin.Tests.Helpers;

public sealed class RemainingTimeTests
{
    [Theory]
    [InlineData("1.00:30:00", true, "1d, 0h")]
    [InlineData("2.05:59:00", false, "2d, 5h")]
    [InlineData("05:03:07", true, "05:03:07")]
    [InlineData("05:03:07", false, "05:03")]
    [InlineData("-00:00:05", true, "00:00:00")]
    public void ACountdownShowsWhatMatters(string remaining, bool showSeconds, string expected)
    {
        var game = new StartedGame();
        // The text is asked for once localization is initialized, not before.
        game.StepUntil(() => ServiceManager.HasService<LocalizationService>() && StartedGame.Get<LocalizationService>().IsInitialized);

        Assert.Equal(expected, TimeSpan.Parse(remaining).GetFormattedTime(showSeconds));
    }
}
