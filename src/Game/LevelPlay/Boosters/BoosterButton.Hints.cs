/*
 * Decides when a booster's button should move to catch the eye, and which pieces to light up for
 * it. A report that all connections are legal leads through TryHighlight to a delayed check, and
 * WouldHelp then starts or ends the looping sequence on Sheet. A chain reaction or a win ends it
 * too. HighlightBubbles uses the same searches as WouldHelp, so the pieces that light up are the
 * reason for the hint.
 */
using System.Collections;

namespace Pelorin.BubbleMinigame;

/// <summary>Draws attention to a booster when the board gives reason to use it, and to the pieces that it would help with.</summary>
public sealed partial class BoosterButton
{
    private const float CheckDelay = 0.5f;
    private const int FullBoard = 80;
    private const int FewLinked = 10;

    private Routine? check;
    private Tween highlight;

    private static LevelPlay Play => Game.Play;

    public void StopHighlight()
    {
        // A killed loop can leave Sheet tilted or enlarged, so the pose is put back. Without a
        // running loop nothing is touched, which spares other tweens on Sheet.
        if (highlight.IsActive)
        {
            highlight.Kill();
            Sheet.LocalScale = Vector2.One;
            Sheet.LocalRotation = 0;
        }
    }

    private void ListenForHints()
    {
        ServiceManager.GetService<BubbleConnectionService>().OnAllConnectionsAreLegal += TryHighlight;
        ServiceManager.GetService<PowerupService>().OnChainReactionActivated += _ => StopHighlight();
        Game.OnWonDetected += StopHighlight;
    }

    private void TryHighlight()
    {
        // While one check waits, further reports are dropped. It looks at the board only after its
        // delay, so it covers changes made until then.
        if (!Locked && IsActive && check is not { IsRunning: true } && Game.HasStarted)
        {
            check = Run(CheckSoon());
        }
    }

    private IEnumerator CheckSoon()
    {
        yield return Wait.Seconds(CheckDelay);
        // Asked after the wait, since the player may have picked this booster or won in the
        // meantime.
        if (Boosters.selectedBoosterType == BoosterType || Game.PreGameHasBeenWon)
        {
            yield break;
        }

        if (!WouldHelp())
        {
            StopHighlight();
        }
        else if (!highlight.IsActive)
        {
            // Other movements of Sheet are finished first, so that the loop doesn't compete with
            // them. The movement takes 0.72 seconds, and with the pause of 1.1 it repeats every
            // 1.82. A loop that already runs is left alone and doesn't start over.
            Runtime.Tweens.CompleteAll(Sheet);
            highlight = new Sequence(Sheet)
                .Append(Sheet.ScaleTo(1.08f, 0.22f))
                .Append(Sheet.RotateTo(5, 0.08f))
                .Append(Sheet.RotateTo(-5, 0.12f))
                .Append(Sheet.RotateTo(0, 0.08f))
                .Append(Sheet.ScaleTo(1, 0.22f))
                .AppendInterval(1.1f)
                .SetLoops();
        }
    }

    private bool WouldHelp() => BoosterType switch
    {
        BoosterType.Hammer => FindOutOfReach().Any(),
        BoosterType.ColorBang => FindFrequentColors().Any(),
        _ => IsBoardStuck(),
    };

    /// <summary>
    /// Other types light up nothing: their hint comes from the state of the whole board, not from
    /// certain pieces.
    /// </summary>
    private void HighlightBubbles()
    {
        var board = ServiceManager.GetService<BubbleService>();
        if (BoosterType == BoosterType.Hammer)
        {
            foreach (var objective in FindOutOfReach())
            {
                board.HighlightBubblesByBubbleTypeWithColor(objective.BubbleType, objective.BubbleColor);
            }
        }
        else if (BoosterType == BoosterType.ColorBang)
        {
            foreach (var color in FindFrequentColors())
            {
                board.HighlightBubblesByBubbleTypeWithColor(BubbleType.Normal, color);
            }
        }
    }

    /// <summary>What is nearly done, but can't be finished with a tap.</summary>
    private static IEnumerable<BubbleObjectiveWithCount> FindOutOfReach() =>
        ServiceManager.GetService<ObjectiveService>().GetCloseToFinishedObjectives()
            .Where(objective => !ServiceManager.GetService<BubbleConnectionService>().HasConnectionThatCanFinishObjective(objective));

    /// <summary>Colours with many pieces, none of which is in a group that would leave a powerup.</summary>
    private static IEnumerable<BubbleColor> FindFrequentColors()
    {
        var enough = ServiceManager.GetService<ConfigWrapper>().GetGameConstantTemplate().ColorBangBoosterHighlightBubbleAmount;
        // Counts a colour over the whole board, whether or not its pieces touch. If enough were
        // 10, ten plain blue pieces would count, but twelve red ones with an icon on a single one
        // would not.
        return ServiceManager.GetService<BubbleService>().Bubbles.Values
            .Where(bubble => bubble.Type == BubbleType.Normal)
            .GroupBy(bubble => bubble.Color)
            .Where(color => color.Count() >= enough && color.All(bubble => bubble.SpecialIcon == IconTypes.None))
            .Select(color => color.Key);
    }

    /// <summary>Nearly full, and hardly anything on it goes together.</summary>
    private static bool IsBoardStuck()
    {
        var pieces = ServiceManager.GetService<BubbleService>().Bubbles.Count;
        var linked = 0;
        foreach (var group in Play.Groups.All)
        {
            // Adds up pieces, not groups: groups of 3 and 2 make 5.
            linked += group.Size;
        }

        // Both shares are compared as whole numbers, multiplied out so that no division rounds
        // them. With 100 cells it takes 81 pieces, as 8100 > 8000 while 80 pieces only equal the
        // limit. Of those 81 at most 8 may be linked, as 800 < 810. An empty board fails the first
        // test.
        return 100 * pieces > FullBoard * Play.Board.Level.NumberOfCells && 100 * linked < FewLinked * pieces;
    }
}
