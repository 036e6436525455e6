namespace Vostrel.Engine.Interface;

/// <summary>Runs after a target and comes to rest on it without swinging.</summary>
public static class SpringMotion
{
    /// <param name="value">Where it is now.</param>
    /// <param name="target">Where it wants to be.</param>
    /// <param name="velocity">Kept between the steps.</param>
    /// <param name="seconds">About how long it takes.</param>
    /// <param name="elapsed">Since the last step.</param>
    public static float Step(float value, float target, ref float velocity, float seconds, float elapsed)
    {
        var stiffness = 2 / Math.Max(0.0001f, seconds);
        var x = stiffness * elapsed;
        var decay = 1 / (1 + x + 0.48f * x * x + 0.235f * x * x * x);
        var distance = value - target;
        var pull = (velocity + stiffness * distance) * elapsed;
        velocity = (velocity - stiffness * pull) * decay;
        var next = target + (distance + pull) * decay;
        if (distance == 0 || distance > 0 == next > target)
        {
            return next;
        }

        velocity = 0;
        return target;
    }
}
