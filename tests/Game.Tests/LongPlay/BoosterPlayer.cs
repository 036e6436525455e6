/*
 * Finds booster buttons with stock below a node, clicks one, and later taps a bubble cell with
 * what was picked. Strike relies on a booster being in hand, so callers check HasOneInHand or the
 * answer of Pick first. Buttons and cells are drawn from the Random handed in, so its seed decides
 * the choices.
 */
namespace Pelorin.Tests.LongPlay;

/// <summary>Takes boosters in hand and uses them, also as the last chance of a level.</summary>
internal sealed class BoosterPlayer(StartedGame game, Random random, Action<string> note)
{
    public static bool HasOneInHand => Boosters.AnyBoosterSelected;

    private static BoosterService Boosters => StartedGame.Get<BoosterService>();

    public void AnswerLastChance(LastChanceService offer, bool takesIt)
    {
        // Without an active panel there is nothing to click, so one step passes and the caller has
        // to ask again.
        if (offer.Node.FindInChildren("panel", includeInactive: false) is not { } panel)
        {
            game.Host.Step();
            return;
        }

        game.StepSeconds(1.5);
        // Pick also fails when no booster is in stock; the offer is then waited out as if it had
        // been declined.
        if (takesIt && Pick(panel))
        {
            note("took the last chance");
        }
        else
        {
            note("let the last chance go by");
            game.StepUntil(() => !offer.LastChancePending);
        }
    }

    /// <summary>Answers whether there is one that can be taken in hand.</summary>
    public bool Pick(Node below)
    {
        var buttons = below.GetAllInChildren<BoosterButton>().Where(button => Boosters.GetAvailableCount(button.BoosterType) > 0).ToArray();
        if (buttons.Length == 0)
        {
            return false;
        }

        game.Click(random.GetItems(buttons, 1)[0]);
        game.Host.Step(40);
        return Boosters.AnyBoosterSelected;
    }

    public void Strike(LevelPlay play)
    {
        var booster = Boosters.selectedBoosterType;
        var targets = play.Board.Level.GetAllValidBubblePositions().Where(cell => play.CanUseBooster(booster, cell)).ToArray();
        if (targets.Length > 0)
        {
            note($"used {booster}");
            game.Host.Tap(Camera.Main!.ToScreen(random.GetItems(targets, 1)[0].ToWorld()));
        }
        else
        {
            // No cell is valid for this booster, so its own button is clicked instead of the
            // board.
            game.Click(Boosters.GetSpecificBoosterButton(booster)!);
        }
    }
}
