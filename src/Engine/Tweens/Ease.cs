namespace Vostrel.Engine.Tweens;

/// <summary>
/// How a change is spread over its time, from 0 to 1. "In" starts softly, "Out" ends softly. Where none is chosen it is
/// <see cref="OutQuad"/>.
/// </summary>
public readonly record struct Ease
{
    public static readonly Ease Linear = new(t => t);

    public static readonly Ease InSine = new(Sine), OutSine = Out(Sine), InOutSine = InOut(Sine);
    public static readonly Ease InQuad = new(Quad), OutQuad = Out(Quad), InOutQuad = InOut(Quad);
    public static readonly Ease InCubic = new(Cubic), OutCubic = Out(Cubic), InOutCubic = InOut(Cubic);
    public static readonly Ease InQuart = new(Quart), OutQuart = Out(Quart), InOutQuart = InOut(Quart);
    public static readonly Ease InQuint = new(Quint), OutQuint = Out(Quint), InOutQuint = InOut(Quint);
    public static readonly Ease InExpo = new(Expo), OutExpo = Out(Expo), InOutExpo = InOut(Expo);
    public static readonly Ease InCirc = new(Circ), OutCirc = Out(Circ), InOutCirc = InOut(Circ);
    public static readonly Ease InBack = new(PullBack()), OutBack = Out(PullBack()), InOutBack = InOut(PullBack());
    public static readonly Ease InElastic = new(Spring()), OutElastic = Out(Spring()), InOutElastic = InOut(Spring());
    public static readonly Ease InBounce = new(Bounce), OutBounce = Out(Bounce), InOutBounce = InOut(Bounce);

    private readonly Func<float, float>? curve;

    /// <summary>Any curve of one's own. Its ends are taken to be 0 and 1.</summary>
    public Ease(Func<float, float> curve) => this.curve = curve;

    /// <summary><see cref="OutElastic"/> with its first swing and the time between two of them chosen.</summary>
    public static Ease Elastic(float amplitude, float period) => Out(Spring(amplitude, period));

    /// <summary><see cref="OutBack"/> that goes further beyond its end, or less far.</summary>
    public static Ease Back(float overshoot) => Out(PullBack(overshoot));

    /// <summary>How much of the change is done after that part of the time.</summary>
    public float At(float time) => time <= 0 ? 0 : time >= 1 ? 1 : (curve ?? OutQuad.curve!)(time);

    private static Ease Out(Func<float, float> start) => new(t => 1 - start(1 - t));

    private static Ease InOut(Func<float, float> start) =>
        new(t => t < 0.5f ? start(2 * t) / 2 : 1 - start(2 - 2 * t) / 2);

    private static float Sine(float t) => 1 - MathF.Cos(t * MathF.PI / 2);

    private static float Quad(float t) => t * t;

    private static float Cubic(float t) => t * t * t;

    private static float Quart(float t) => t * t * t * t;

    private static float Quint(float t) => t * t * t * t * t;

    private static float Expo(float t) => MathF.Pow(2, 10 * (t - 1));

    private static float Circ(float t) => 1 - MathF.Sqrt(1 - t * t);

    private static Func<float, float> PullBack(float overshoot = 1.70158f) =>
        t => t * t * ((overshoot + 1) * t - overshoot);

    private static Func<float, float> Spring(float amplitude = 1, float period = 0.3f)
    {
        amplitude = MathF.Max(amplitude, 1);
        var shift = period / MathF.Tau * MathF.Asin(1 / amplitude);
        return t => amplitude * Expo(t) * MathF.Sin((t - 1 + shift) * MathF.Tau / period);
    }

    private static float Bounce(float t)
    {
        var left = 1 - t;
        var (middle, height) = left switch
        {
            < 1 / 2.75f => (0f, 0f),
            < 2 / 2.75f => (1.5f / 2.75f, 0.75f),
            < 2.5f / 2.75f => (2.25f / 2.75f, 0.9375f),
            _ => (2.625f / 2.75f, 0.984375f),
        };
        return 1 - 7.5625f * (left - middle) * (left - middle) - height;
    }
}
