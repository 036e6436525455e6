using System.Collections;

namespace Pelorin.BubbleMinigame;

/// <summary>
/// Something bought along with new turns. Once the popup has made way it flies to the booster that it adds to; what is for
/// the next level is only shown.
/// </summary>
internal sealed class FlyingBonusItem : Component
{
    private const float WaitSeconds = 0.75f;
    private const float FlightSeconds = 0.6f;
    private const float VanishSeconds = 0.25f;
    private const float Leap = -3;

    private BoosterType booster;
    private Action<BoosterType> arrived = null!;

    public static void Build(Node parent, Vector2 place, Reward reward, Action<BoosterType> arrived)
    {
        var node = new Node("bonus item", parent);
        node.Add(new SpriteView { Sprite = reward.GetIcon(), Layer = Layer.OverBlackscreen });
        node.Position = place;
        node.Add(new FlyingBonusItem { booster = reward.IsBooster() ? reward.ConvertRewardTypeToBoosterType() : BoosterType.None, arrived = arrived });
    }

    protected override void Started() => Run(Fly());

    private IEnumerator Fly()
    {
        Node.PunchScale(0.25f, 0.5f, vibrato: 6);
        yield return Wait.Seconds(WaitSeconds);
        if (ServiceManager.GetService<BoosterService>().GetSpecificBoosterButton(booster) is { Node.Active: true } button)
        {
            yield return CurveAnimationHelper.MoveAlongCurveWithFalldown(Node, Node.Position, button.Node, FlightSeconds, Leap);
        }
        else
        {
            yield return Node.ScaleTo(0, VanishSeconds).SetEase(Ease.InBack);
        }

        Node.Destroy();
        arrived(booster);
    }
}
