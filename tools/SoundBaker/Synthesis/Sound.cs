namespace Pelorin.SoundBaker.Synthesis;

/// <summary>A stereo sound in the making. Operations change it and return it, so that a recipe reads as one chain.</summary>
internal sealed class Sound
{
    public const int Rate = 48_000;

    private float[] left;
    private float[] right;

    public Sound(double seconds) : this(new float[Frames(seconds)], new float[Frames(seconds)])
    {
    }

    public Sound(float[] left, float[] right) => (this.left, this.right) = (left, right);

    public int Length => left.Length;

    /// <summary>True for a sound that is played over and over: its length is part of it.</summary>
    public bool IsLoop { get; private init; }

    public double Seconds => (double)Length / Rate;

    public Span<float> Left => left;

    public Span<float> Right => right;

    /// <summary>Samples a function of time, in seconds from the start, in the order of time.</summary>
    public static Sound Of(double seconds, Func<double, double> wave)
    {
        var samples = new float[Frames(seconds)];
        for (var i = 0; i < samples.Length; i++)
        {
            samples[i] = (float)wave((double)i / Rate);
        }

        return new(samples, [.. samples]);
    }

    public static int Frames(double seconds) => (int)Math.Round(seconds * Rate);

    /// <summary>Lays another sound over this one, which grows where needed. Pan goes from -1, left, to 1, right.</summary>
    public Sound Add(Sound layer, double at = 0, double level = 1, double pan = 0)
    {
        var start = Frames(Math.Max(0, at));
        if (start + layer.Length > Length)
        {
            Resize(start + layer.Length);
        }

        AddTo(left, layer.left, start, (float)(level * Math.Min(1, 1 - pan)));
        AddTo(right, layer.right, start, (float)(level * Math.Min(1, 1 + pan)));
        return this;
    }

    public Sound AsLoop(double seconds) => new(left[..Frames(seconds)], right[..Frames(seconds)]) { IsLoop = true };

    public Sound Shape(Func<double, double> gain)
    {
        for (var i = 0; i < Length; i++)
        {
            var factor = (float)gain((double)i / Rate);
            left[i] *= factor;
            right[i] *= factor;
        }

        return this;
    }

    public Sound Each(Func<float, float> change)
    {
        for (var i = 0; i < Length; i++)
        {
            (left[i], right[i]) = (change(left[i]), change(right[i]));
        }

        return this;
    }

    public Sound Trim(int firstFrame, int length)
    {
        left = left[firstFrame..(firstFrame + length)];
        right = right[firstFrame..(firstFrame + length)];
        return this;
    }

    public float Peak()
    {
        var peak = 0f;
        for (var i = 0; i < Length; i++)
        {
            peak = Math.Max(peak, Math.Max(Math.Abs(left[i]), Math.Abs(right[i])));
        }

        return peak;
    }

    private static void AddTo(float[] target, float[] layer, int start, float gain)
    {
        for (var i = 0; i < layer.Length; i++)
        {
            target[start + i] += layer[i] * gain;
        }
    }

    private void Resize(int length)
    {
        Array.Resize(ref left, length);
        Array.Resize(ref right, length);
    }
}
