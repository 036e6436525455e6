/*
 * Builds a struck sound from its modes. Ring picks those that can be heard, has AddMode add each
 * to one buffer, smooths the start and gives both channels the same wave. At least one mode has to
 * be left, as Max throws on an empty array.
 */
namespace Pelorin.SoundBaker.Synthesis;

/// <summary>Things that are struck or plucked and then ring by themselves: a sum of fading sines.</summary>
internal static class Ringing
{
    private const double HighestHertz = 15_000;

    public static Sound Ring(double hertz, IEnumerable<Mode> modes, double attackSeconds = 0.001)
    {
        var audible = modes.Where(mode => mode.Ratio * hertz < HighestHertz && Math.Abs(mode.Level) > 0.0005).ToArray();
        // A mode is down by 60 dB after its Seconds; a tenth more takes it to 66.
        var sound = new float[Sound.Frames(audible.Max(mode => mode.Seconds) * 1.1)];
        foreach (var mode in audible)
        {
            AddMode(sound.AsSpan(0, Sound.Frames(mode.Seconds * 1.1)), mode.Ratio * hertz, mode);
        }

        var attack = Sound.Frames(attackSeconds);
        for (var i = 0; i < attack; i++)
        {
            sound[i] *= (float)Rise(i, attack);
        }

        return new(sound, [.. sound]);
    }

    private static void AddMode(Span<float> sound, double hertz, Mode mode)
    {
        var turn = Math.Tau * hertz / Sound.Rate;
        var fade = Decay(1, mode.Seconds * Sound.Rate);
        var (sine, cosine) = Math.SinCos(turn);
        // Turns a point round a shrinking circle, which saves a sine per frame. With x at 0 the
        // wave starts without a jump; at 12 kHz one round takes 4 frames.
        var (x, y) = (0.0, mode.Level);
        for (var i = 0; i < sound.Length; i++)
        {
            sound[i] += (float)x;
            (x, y) = ((x * cosine + y * sine) * fade, (y * cosine - x * sine) * fade);
        }
    }
}
