/*
 * Scatters quiet glockenspiel notes over a span of time; Rising and Falling differ only in the
 * function that turns a note's time share into its height.
 */
namespace Pelorin.SoundBaker.Instruments;

internal static class Sparkle
{
    /// <summary>Fairy dust: tiny bells that climb the scale with a little chance.</summary>
    public static Sound Rising(Random random, double seconds, int count, string lowest, double level = 0.5) =>
        Scatter(random, seconds, count, lowest, level, share => share);

    public static Sound Falling(Random random, double seconds, int count, string lowest, double level = 0.5) =>
        Scatter(random, seconds, count, lowest, level, share => 1 - share);

    private static Sound Scatter(Random random, double seconds, int count, string lowest, double level, Func<double, double> height)
    {
        var dust = new Sound(seconds);
        for (var i = 0; i < count; i++)
        {
            // A start uses only the first 0.8 of its slot, so starts stay in order.
            var share = (i + random.NextDouble() * 0.8) / count;
            // At share 0.54, rising gives step 4 and falling 3, each plus 0 to 2.
            var hertz = Hz(lowest, (int)(height(share) * 8) + random.Next(3));
            var force = level * (0.5 + 0.5 * random.NextDouble()) * (1 - 0.4 * share);
            dust.Add(Bars.Glockenspiel(hertz, force, 0.5), seconds * share, pan: random.NextDouble() * 1.4 - 0.7);
        }

        return dust;
    }
}
