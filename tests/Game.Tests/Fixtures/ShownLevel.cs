/*
 * Compares the bubbles, counters and buttons on screen with the state of the running level.
 * AssertEqualsRules checks the pieces first and then the counters, reading both sides afresh from
 * the started game's services. The board must have come to rest beforehand, since positions and
 * numbers are compared as they stand at that moment.
 */
namespace Pelorin.Tests.Board.Screen;

/// <summary>What the player sees of a level that has come to rest.</summary>
internal static class ShownLevel
{
    /// <summary>Pieces swell when the player hesitates.</summary>
    private const float HintedSize = 1.2f;

    private static LevelPlay Rules => StartedGame.Get<GameService>().Play;

    private static InterfaceService Interface => StartedGame.Get<InterfaceService>();

    /// <summary>Fails unless it is exactly what the rules say.</summary>
    public static void AssertEqualsRules()
    {
        ComparePieces();
        // Once the pre-game is won, only the pieces are compared.
        if (!Rules.State.PreGameHasBeenWon)
        {
            CompareCounters();
        }
    }

    private static void ComparePieces()
    {
        var shown = StartedGame.Get<BubbleService>().Bubbles;
        var cells = Rules.Board.Level.GetAllValidBubblePositions().Where(cell => Rules.Board[cell] != null).ToArray();
        foreach (var cell in cells)
        {
            var piece = Rules.Board[cell]!;
            var bubble = shown.GetValueOrDefault(cell);
            // Compared as one tuple, so a failure shows all differences of a cell at once. A
            // missing bubble yields defaults and counts as destroyed, which makes the comparison
            // fail instead of throwing.
            Assert.Equal(
                (piece.Id, piece.Identity, cell, piece.Icon, false, cell.ToWorld()),
                (bubble?.PieceId ?? 0, bubble?.BubbleTypeWithColor ?? default, bubble?.Position ?? default, bubble?.SpecialIcon ?? default,
                    bubble?.IsDestroyed ?? true, bubble?.Node.LocalPosition ?? default));
            Assert.True(bubble!.Node.ActiveInHierarchy);
            Assert.InRange(bubble.Node.LocalScale.X, 1, HintedSize);
            Assert.Equal(piece.HitsLeft, bubble.HitsLeft);
        }

        // The loop only finds missing or wrong bubbles; equal counts rule out extra ones at cells
        // where the rules have no piece.
        Assert.Equal(cells.Length, shown.Count);
        var factory = StartedGame.Get<BubbleFactoryService>();
        // Bubbles in use, which are all those of the factory less the free ones, must match too,
        // so one that left the board without being returned is noticed.
        Assert.Equal(cells.Length, factory.Count - factory.FreeCount);
    }

    private static void CompareCounters()
    {
        var turns = Interface.Header.GetInChildren<TurnCounter>()!.Node.GetInChildren<Label>()!;
        // The display counts from one: before the first refill it shows "1".
        Assert.Equal((Rules.CurrentRefillCount + 1).ToString(), turns.Text);

        // A level under work may ask for soap that it doesn't have. Then there is no number.
        var counters = Interface.ObjectiveGroup.GetAllInChildren<ObjectiveUIMinigame>();
        var collected = Rules.Objectives.All.Where(objective => objective.Type != ObjectiveType.Highscore).ToList();
        Assert.NotEmpty(counters);
        if (collected.Count > 0)
        {
            // The counters stand in the opposite order to the objectives. A count below zero is
            // expected as 0, and a counter that is inactive or has no text is read as 0.
            Assert.Equal(
                collected.Select(objective => Math.Max(0, objective.CurrentCount)).Reverse(),
                counters.Select(counter => counter.Counter is { Node.Active: true, Text: not "" } ? int.Parse(counter.Counter.Text) : 0));
        }

        // Looks for the missing points, with thousand separators, in any label of the header. A
        // finished score needs no such label.
        if (Rules.Objectives.All.LastOrDefault(objective => objective.Type == ObjectiveType.Highscore) is { } score)
        {
            var pointsToGo = TextConversion.CreateStringWithThousandSeparator(Math.Max(0, score.RequiredScore - score.CurrentScore));
            Assert.True(
                score.IsFinished || Interface.Header.GetAllInChildren<Label>().Exists(label => label.Text.Contains(pointsToGo)),
                $"Nothing says that {pointsToGo} points are missing.");
        }

        if (Rules.Board.Level.IsAllowed(BubbleType.ColorBang))
        {
            var bar = Interface.Footer.GetInChildren<ColorBangBar>()!;
            var goal = StartedGame.Get<ConfigWrapper>().GetGameConstantTemplate().ColorBangCount;
            Assert.Equal(Rules.Rewards.AmountOfDestroyedBubbles, bar.Count);
            // The bar is full at the goal and stays so: with a goal of 20, 5 destroyed bubbles
            // give 0.25 and 30 give 1.
            Assert.Equal(Math.Min(1, (float)bar.Count / goal), bar.Node.GetInChildren<Slider>()!.Value, tolerance: 0.001f);
        }

        // Hidden buttons and free boosters are passed over. With an empty stock no number may be
        // found on the button, not even "0".
        foreach (var button in Interface.BoosterButtons.Where(button => button.Node.Active && !BoosterService.IsFree(button.BoosterType)))
        {
            var stock = StartedGame.Get<PlayerAccountService>().GetAvailableBoosters(button.BoosterType);
            Assert.Equal(stock > 0 ? stock.ToString() : null, button.Node.GetInChildren<Label>()?.Text);
        }
    }
}
