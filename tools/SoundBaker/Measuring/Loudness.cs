namespace Pelorin.SoundBaker.Measuring;

/// <summary>How loud a sound is to the ear, in decibels: highs count more, deep rumble little.</summary>
internal static class Loudness
{
    private const double WindowSeconds = 0.05;

    /// <summary>The loudest twentieth of a second, which is what one remembers of an effect.</summary>
    public static double Loudest(Sound sound)
    {
        var power = Power(sound);
        var window = Math.Min(Sound.Frames(WindowSeconds), power.Length);
        var sum = power.Take(window).Sum();
        var loudest = sum;
        for (var i = window; i < power.Length; i++)
        {
            sum += power[i] - power[i - window];
            loudest = Math.Max(loudest, sum);
        }

        return Decibels(loudest / Sound.Frames(WindowSeconds));
    }

    /// <summary>The level over the whole length, for music.</summary>
    public static double Average(Sound sound) => Decibels(Power(sound).Average());

    private static double[] Power(Sound sound)
    {
        var (left, right) = (new Ear(), new Ear());
        var power = new double[sound.Length];
        for (var i = 0; i < power.Length; i++)
        {
            power[i] = (Math.Pow(left.Hear(sound.Left[i]), 2) + Math.Pow(right.Hear(sound.Right[i]), 2)) / 2;
        }

        return power;
    }

    private static double Decibels(double power) => 10 * Math.Log10(power + 1e-12);

    /// <summary>The weighting of ITU-R BS.1770 at 48 kHz: a shelf for the head, then a high-pass.</summary>
    private sealed class Ear
    {
        private double x1, x2, y1, y2, z1, z2;

        public double Hear(double x)
        {
            var y = 1.53512485958697 * x - 2.69169618940638 * x1 + 1.19839281085285 * x2 + 1.69065929318241 * y1 - 0.73248077421585 * y2;
            var z = y - 2 * y1 + y2 + 1.99004745483398 * z1 - 0.99007225036621 * z2;
            (x2, x1, y2, y1, z2, z1) = (x1, x, y1, y, z1, z);
            return z;
        }
    }
}
