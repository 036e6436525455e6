/*
 * Shows bought boosters as a pile that sends copies to their button, each raising the counter by
 * one when it lands. Build pauses the button's automatic counter and adds the component, whose
 * coroutine Fly sends the copies, releases the counter, sets it to the real stock and destroys the
 * node with its pictures.
 */
using System.Collections;

namespace Pelorin.BubbleMinigame;

/// <summary>A pile of bought boosters that fly to their button one by one.</summary>
internal sealed class FlyingBooster : Component
{
    private const float ShowSeconds = 0.5f;
    private const float FlightSeconds = 0.45f;
    private const float DelaySeconds = 0.2f;

    private BoosterButton button = null!;
    private Sprite? picture;
    private int amount;
    private int amountBefore;

    public static void Build(Node parent, Reward reward, int boosterAmountPrePurchase)
    {
        var type = reward.ConvertRewardTypeToBoosterType();
        // If there is no button for this kind, nothing flies and no counter is paused.
        if (ServiceManager.GetService<BoosterService>().GetSpecificBoosterButton(type) is not { } button)
        {
            return;
        }

        // Otherwise a change of stock would put the final number on the button before the first
        // copy lands.
        button.AutomaticCounterUpdateDisabled = true;
        new Node("bought boosters", parent).Add(new FlyingBooster
        {
            button = button,
            picture = reward.GetIcon(),
            amount = reward.Value,
            amountBefore = boosterAmountPrePurchase,
        });
    }

    protected override void Started() => Run(Fly());

    private IEnumerator Fly()
    {
        var pile = MakePicture(Camera.Main!.Node.Position);
        yield return pile.PunchScale(0.25f, ShowSeconds, vibrato: 6);
        for (var i = 1; i <= amount; i++)
        {
            // With 3 before and 5 bought, the copies carry the counts 4 to 8.
            Send(amountBefore + i);
            yield return Wait.Seconds(DelaySeconds);
        }

        pile.ScaleTo(0, 0.2f);
        // The last copy left 0.2 seconds ago and needs 0.45, so it has landed before its parent
        // node is destroyed.
        yield return Wait.Seconds(FlightSeconds);
        button.AutomaticCounterUpdateDisabled = false;

        // Quick players use one while others still fly.
        button.UpdateCounter(ServiceManager.GetService<BoosterService>().GetAvailableCount(button.BoosterType));
        Node.Destroy();
    }

    private void Send(int newCount)
    {
        var copy = MakePicture(Camera.Main!.Node.Position);
        copy.ScaleTo(0.6f * WideWindow.SizeAtBar, FlightSeconds);
        CurveAnimationHelper.MoveAlongCurve(copy, copy.Position, button.Node, FlightSeconds, curveAlignment: Vector2.Zero).AddComplete(() =>
        {
            copy.Destroy();
            // Calls UpdateCounter directly, which the pause doesn't block, as only
            // OnBoosterAmountChanged checks it.
            button.UpdateCounter(newCount);
            button.Wobble();
        });
    }

    private Node MakePicture(Vector2 place)
    {
        var node = new Node("booster", Node) { LocalPosition = place };
        node.Add(new SpriteView { Sprite = picture, Layer = Layer.OverBlackscreen });
        return node;
    }
}
