namespace Pelorin.SoundBaker.Synthesis;

/// <summary>A stereo sound in the making. Operations change it and return it, so that a recipe reads as one chain.</summary>
internal sealed class Sound
{
    public const int Rate = 48_000;

    private float[] _left;
    private float[] _right;

    public Sound(double seconds) : this(new float[Frames(seconds)], new float[Frames(seconds)])
    {
    }

    public Sound(float[] left, float[] right) => (_left, _right) = (left, right);

    public int Length => _left.Length;

    /// <summary>True for a sound that is played over and over: its length is part of it.</summary>
    public bool IsLoop { get; private init; }

    public double Seconds => (double)Length / Rate;

    public Span<float> Left => _left;

    public Span<float> Right => _right;

    /// <summary>Samples a function of time, in seconds from the start, in the order of time.</summary>
    public static Sound Of(double seconds, Func<double, double> wave)
    {
        var samples = new float[Frames(seconds)];
        for (var i = 0; i < samples.Length; i++)
            samples[i] = (float)wave((double)i / Rate);
        return new(samples, [.. samples]);
    }

    public static int Frames(double seconds) => (int)Math.Round(seconds * Rate);

    /// <summary>Lays another sound over this one, which grows where needed. Pan goes from -1, left, to 1, right.</summary>
    public Sound Add(Sound layer, double at = 0, double level = 1, double pan = 0)
    {
        var start = Frames(Math.Max(0, at));
        if (start + layer.Length > Length)
            Resize(start + layer.Length);
        AddTo(_left, layer._left, start, (float)(level * Math.Min(1, 1 - pan)));
        AddTo(_right, layer._right, start, (float)(level * Math.Min(1, 1 + pan)));
        return this;
    }

    public Sound AsLoop(double seconds) => new(_left[..Frames(seconds)], _right[..Frames(seconds)]) { IsLoop = true };

    public Sound Shape(Func<double, double> gain)
    {
        for (var i = 0; i < Length; i++)
        {
            var factor = (float)gain((double)i / Rate);
            _left[i] *= factor;
            _right[i] *= factor;
        }

        return this;
    }

    public Sound Each(Func<float, float> change)
    {
        for (var i = 0; i < Length; i++)
            (_left[i], _right[i]) = (change(_left[i]), change(_right[i]));
        return this;
    }

    public Sound Trim(int firstFrame, int length)
    {
        _left = _left[firstFrame..(firstFrame + length)];
        _right = _right[firstFrame..(firstFrame + length)];
        return this;
    }

    public float Peak()
    {
        var peak = 0f;
        for (var i = 0; i < Length; i++)
            peak = Math.Max(peak, Math.Max(Math.Abs(_left[i]), Math.Abs(_right[i])));
        return peak;
    }

    private static void AddTo(float[] target, float[] layer, int start, float gain)
    {
        for (var i = 0; i < layer.Length; i++)
            target[start + i] += layer[i] * gain;
    }

    private void Resize(int length)
    {
        Array.Resize(ref _left, length);
        Array.Resize(ref _right, length);
    }
}
