namespace Pelorin.SoundBaker.Synthesis;

/// <summary>One way in which a struck thing rings: its pitch as a multiple of the note, its level, and the time in which it dies away.</summary>
internal readonly record struct Mode(double Ratio, double Level, double Seconds);
