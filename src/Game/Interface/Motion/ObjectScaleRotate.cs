/*
 * Sets the node upright, then punches its rotation by 35 for 1.8 seconds.
 */
namespace Pelorin.Tweens;

/// <summary>Wobbles like a bell.</summary>
public sealed class ObjectScaleRotate : ObjectTweener
{
    protected override Tween CreateTween()
    {
        Node.LocalRotation = 0;
        return Node.PunchRotation(35, seconds: 1.8f, vibrato: 4, elasticity: 5);
    }
}
