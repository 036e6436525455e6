namespace Pelorin.Tests.Sounds;

/// <summary>A second of plain tone for each sound. Music is told apart by its loudness: 0.1, 0.2 and 0.3.</summary>
internal sealed class Tones : IAssetSource<SoundClip>
{
    public const float EffectPeak = 0.4f;

    public IEnumerable<string> Names => Enum.GetNames<SoundEnum>().Select(name => $"sounds/{name}");

    public SoundClip Load(string name)
    {
        var sound = Enum.Parse<SoundEnum>(name["sounds/".Length..]);
        var peak = sound <= SoundEnum.Puzzle ? 0.1f * ((int)sound + 1) : EffectPeak;
        var samples = new short[Mixer.SampleRate];
        for (var i = 0; i < samples.Length; i++)
        {
            samples[i] = (short)(short.MaxValue * peak * MathF.Sin(i * MathF.Tau * 500 / Mixer.SampleRate));
        }

        return new(sound.ToString(), 1, samples);
    }
}
