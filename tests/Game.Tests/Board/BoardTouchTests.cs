using System.Numerics;
using Pelorin.BubbleMinigame;
using Pelorin.Manager;
using Pelorin.Miscellaneous;
using Pelorin.Tests.Framework;
using Vostrel.Engine.Drawing;
using Vostrel.Services;

namespace Pelorin.Tests.Board;

/// <summary>From the player's finger to the pieces of a level.</summary>
public sealed class BoardTouchTests
{
    [Fact]
    public void APressPopsAGroupUnlessSomethingBlocksTheBoard()
    {
        var game = new StartedGame();
        game.StepUntil(() => ServiceManager.HasService<PlayerAccountService>() && StartedGame.Get<PlayerAccountService>().IsInitialized);
        StartedGame.Get<PlayerAccountService>().SetFirstVideoPlayed(true);
        StartedGame.Get<PlayerAccountService>().SetFinishedTutorialParts([1]);
        StartedGame.Get<IntroService>().SetCover(false);
        game.StepUntil(() => ServiceManager.HasService<GameService>() && !StartedGame.Get<GameService>().TapsAreHeld);
        game.StepSeconds(2);

        var cell = StartedGame.Get<GameService>().Play.Groups.All[0].First;
        var bubble = game.Runtime.FindAll<Bubble>().Single(piece => !piece.IsDestroyed && piece.Position == cell);
        var place = Camera.Main!.ToScreen(bubble.WorldPosition);

        StandardInputMode.Instance.Paused = true;
        game.Host.Tap(place);
        Assert.False(bubble.IsDestroyed);

        StandardInputMode.Instance.Paused = false;
        game.Host.Press(place);
        Assert.True(bubble.IsClickedBubble);
        game.StepSeconds(0.5);
        Assert.True(bubble.IsDestroyed);
    }
}
