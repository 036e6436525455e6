namespace Vostrel.Engine.Tweens;

/// <summary>How far from its place a thing is that was hit or is being shaken, as a part of the strength.</summary>
internal static class Swing
{
    private const float HalfTurn = 180;

    /// <summary>At least out and back again.</summary>
    public static int CountIn(float seconds, int swingsPerSecond) => Math.Max(2, (int)MathF.Round(seconds * swingsPerSecond));

    public static int NewSeed() => Runtime.Current.Random.Range(0, int.MaxValue);

    /// <summary>Out at full strength, then less far each time; elasticity says how far over to the other side.</summary>
    public static float Punch(float part, int count, float elasticity)
    {
        var (turn, share) = Soften(part * count);
        var from = PunchAt(turn, count, elasticity);
        return from + (PunchAt(turn + 1, count, elasticity) - from) * share;
    }

    /// <summary>From side to side; randomness, in degrees, is how far it may stray from that line.</summary>
    public static Vector2 Shake(float part, int count, float randomness, bool fadesOut, int seed)
    {
        var (turn, share) = Soften(part * count);
        return Vector2.Lerp(At(turn), At(turn + 1), share);

        Vector2 At(int place)
        {
            if (place <= 0 || place >= count)
            {
                return Vector2.Zero;
            }

            var degrees = place * HalfTurn + randomness * Noise(unchecked(seed + place));
            var (y, x) = MathF.SinCos(degrees * MathF.PI / HalfTurn);
            return new Vector2(x, y) * (fadesOut ? 1 - (place - 1f) / count : 1);
        }
    }

    private static float PunchAt(int turn, int count, float elasticity)
    {
        if (turn <= 0 || turn >= count)
        {
            return 0;
        }

        var height = (count - turn) / (count - 1f);
        return turn % 2 == 1 ? height : -height * Math.Clamp(elasticity, 0, 1);
    }

    /// <summary>Which turn it is, and how much of the way to the next is done: slow at the turns, but off with a start.</summary>
    private static (int Turn, float Share) Soften(float turns)
    {
        var turn = (int)turns;
        return (turn, (turn == 0 ? Ease.OutSine : Ease.InOutSine).At(turns - turn));
    }

    /// <summary>-1 to 1, always the same for the same number.</summary>
    private static float Noise(int number)
    {
        var mixed = (uint)number * 0x9E3779B1u;
        mixed = (mixed ^ mixed >> 15) * 0x85EBCA77u;
        return (mixed ^ mixed >> 13) / (float)uint.MaxValue * 2 - 1;
    }
}
