namespace Pelorin.Tests.LiveOps;

/// <summary>Presents, offers and challenges at every shape of window.</summary>
public sealed class PresentLookTests
{
    private readonly PopupStage stage = new();

    [Theory]
    [InlineData(1)]
    [InlineData(3)]
    [InlineData(5)]
    public void DailyLogin(int day)
    {
        StartedGame.Get<DailyLoginRewardService>().GiveDailyRewardForDayInRow(day);
        stage.Look($"daily-login-{day}");
    }
}
