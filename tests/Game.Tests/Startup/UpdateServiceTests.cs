/*
 * Tests the comparison of version numbers and that a game below the required version stays in the
 * loading screen. The second test raises the requirement from within the start-up, through a
 * recorder that runs as one of the initializing services.
 */
using System.Collections;

namespace Pelorin.Tests.Framework;

public sealed class UpdateServiceTests
{
    /// <summary>
    /// Parts compare as numbers, so 1.10 is above 1.9, and missing parts count as zero. An empty
    /// requirement or a part that is no number, as in 1.4.x, doesn't keep the game from running.
    /// </summary>
    [Theory]
    [InlineData("1.2", "1.2.0", true)]
    [InlineData("1.10.0", "1.9.5", false)]
    [InlineData("", "0.1", true)]
    [InlineData("1.99.99", "2", true)]
    [InlineData("1.4.1", "1.4", false)]
    [InlineData("1.4.x", "1.4", true)]
    public void VersionsCompareByNumber(string required, string own, bool mayRun) =>
        Assert.Equal(mayRun, new UpdateService.Version(own) >= new UpdateService.Version(required));

    /// <summary>It says why, also to players who were just being asked whether to close it.</summary>
    [Fact]
    public void AnOldGameIsHeldInTheLoadingScreen()
    {
        var game = new StartedGame(() => ServiceManager.Register(
            new Recorder("", [], (int)GameInitializingPriorities.SerializationService) { Work = AskForANewVersion }));
        game.StepSeconds(5);
        game.Host.Strike(Key.Escape);
        game.StepSeconds(1);

        // A missing popup yields null, which fails here too: it must be open and refuse to close
        // even after Escape.
        Assert.False(StartedGame.Get<PLPopupService>().Get<AllowCancelPopup>()?.Data.CanClose);
        Assert.Equal(SceneNames.Loading, game.SceneName);
        Assert.False(StartedGame.Get<LoadingService>().EveryThingInitialized);
    }

    private static IEnumerator? AskForANewVersion()
    {
        StartedGame.Get<ConfigWrapper>().GetGameConstantTemplate().RequiredVersion = "99.0.0";
        // Opens the popup before the version is checked, so the notice meets one that is already
        // there.
        StartedGame.Get<PLPopupService>().OpenPopup<AllowCancelPopup, AllowCancelPopupData>(new());
        return null;
    }
}
