namespace Pelorin.UI;

/// <summary>Shakes itself now and then, so that it is not forgotten.</summary>
public sealed class StartPopupPowerupButtonRotate : ObjectTweener
{
    protected override Tween CreateTween() => new Sequence(Node)
        .Append(Node.RotateTo(-30, 0.2f))
        .Append(Node.RotateTo(30, 0.25f))
        .Append(Node.RotateTo(-10, 0.15f))
        .Append(Node.RotateTo(10, 0.15f))
        .Append(Node.RotateTo(0, 0.15f));
}
