namespace Pelorin.Tests.LongPlay;

/// <summary>Ends when the game has not reacted for too long to somebody who plays it sensibly.</summary>
internal sealed class Patience(StartedGame game)
{
    private const double LongestSilence = 30;

    private string lastSeen = "";
    private double lastReaction;

    /// <summary>In real seconds: long chains of powerups run up to five times as fast.</summary>
    public void Watch()
    {
        var now = game.Runtime.Clock.RealNow;
        if (LookAround() is var seen && seen != lastSeen)
        {
            (lastReaction, lastSeen) = (now, seen);
        }

        Assert.True(now - lastReaction < LongestSilence, $"Nothing reacts after {now:0} s. {this}");
    }

    public override string ToString() => lastSeen;

    /// <summary>Whatever changes when the game reacts.</summary>
    private string LookAround()
    {
        var level = ServiceManager.FindService<GameService>();
        var popup = Spectator.TopPopup;
        var speech = string.Concat(
            ServiceManager.FindService<DialogueInterfaceService>()?.BoxParent.GetAllInChildren<Label>().Select(label => label.Text) ?? []);
        return $"{game.SceneName} {popup?.GetType().Name} {popup?.State} {CmdListService.CutsceneIsRunning} {speech} {Camera.Main?.Node.Position} "
            + $"{level?.HasStarted} {level?.Play.Board.Version} {level?.Play.State.Phase} {level?.GameOver}";
    }
}
