/*
 * Checks the baked sound files in the content folder against the baker's catalogue and plays one
 * piece through the game's mixer. The first tests decode files with Read and measure the samples:
 * peak, loudness, timbre, held pitch and the seam of looped music. The last two load Inside.music
 * as a SoundClip instead, so that they cover unpacking during play, once with the whole file and
 * once with a cut one. The tests share only the folder and the small measuring helpers at the end.
 */
extern alias SoundBaker;

using SoundBaker::Pelorin.SoundBaker;
using SoundBaker::Pelorin.SoundBaker.Mastering;
using SoundBaker::Pelorin.SoundBaker.Measuring;
using SoundBaker::Pelorin.SoundBaker.Synthesis;

namespace Pelorin.Tests.Sounds;

public sealed class BakedSoundTests
{
    private static readonly string Folder = Path.Combine(AppContext.BaseDirectory, "content", "sounds");
    private static readonly string[] MusicNames = [.. Catalogue.Music.Select(name => name.ToString())];

    [Fact]
    public void EverySoundOfTheGameIsBaked()
    {
        var baked = Directory.GetFiles(Folder).Select(Path.GetFileNameWithoutExtension);

        // Both sides are sorted and compared as lists, so a missing file, a surplus one and the
        // same name under two extensions all fail.
        Assert.Equal(Enum.GetNames<SoundEnum>().Order(), baked.Order());
    }

    [Fact]
    public void EffectsStartAtOnceEndSoftlyAndAreAsLoudAsTheirFamily()
    {
        var effects = Catalogue.Effects.SelectMany(family => family.Keys.Select(name => (name, family.Decibels)));
        // A breach becomes a line of text instead of an assertion, so one run gathers the faults
        // of all effects. The query runs only when Assert.Empty walks through it.
        var faults = effects.AsParallel().SelectMany(effect =>
        {
            var (name, level) = effect;
            var sound = Read(name.ToString());
            var peak = sound.Peak();
            // The sound starts at the first frame where both sides together exceed 2 % of the
            // peak. A silent file has no such frame, and First throws.
            var start = Enumerable.Range(0, sound.Length).First(i => Math.Abs(sound.Left[i]) + Math.Abs(sound.Right[i]) > peak * 0.02f);
            return new (string Fault, bool IsThere)[]
            {
                ($"peak {Decibels(peak):0.0} dB", Math.Abs(Decibels(peak) + 3 - level) > 0.1),
                ($"loudness {Loudness.Loudest(sound):0.0} dB", Loudness.Loudest(sound) - level is < -13.1 or > -10.9),
                ($"starts after {start * 1000.0 / Sound.Rate:0.0} ms", start > Sound.Rate * 0.005),
                ("ends with a click", Math.Abs(sound.Left[^1]) > 0.001f || Math.Abs(sound.Right[^1]) > 0.001f),
                ("is off centre", Math.Abs(Mean(sound.Left)) > 0.002),
            }.Where(check => check.IsThere).Select(check => $"{name}: {check.Fault}");
        });

        Assert.Empty(faults);
    }

    /// <summary>At a pitch that changes each time, a note that is held would be out of tune with the music.</summary>
    [Theory]
    [InlineData("BubbleDestroy")]
    [InlineData("BubbleCelebration")]
    [InlineData("ScoreCelebration")]
    [InlineData("CoinPuzzle")]
    [InlineData("FlyingCoin")]
    [InlineData("SpawnPowerUp")]
    [InlineData("PowerupCombine")]
    [InlineData("ColorbangExplosion")]
    [InlineData("FlowerBlockerDestroy")]
    [InlineData("FlowerShelfDestroy")]
    [InlineData("MissionCollide")]
    public void WhatIsPlayedAtARandomPitchHoldsNoNote(string beginning) =>
        Assert.All(Enum.GetNames<SoundEnum>().Where(name => name.StartsWith(beginning)), name => Assert.InRange(HeldPitch.LongestSeconds(Read(name)), 0, 0.04));

    [Fact]
    public void NoTwoFamiliesSoundAlike()
    {
        var families = Catalogue.Effects.AsParallel()
            .Select(family => (family.Name, Timbre: Timbre.Average([.. family.Keys.Select(name => Timbre.Of(Read(name.ToString())))])))
            .ToArray();

        // The ordinal comparison keeps a family from being compared with itself and lets a pair
        // through in one order only.
        var alike =
            from one in families
            from other in families
            where string.CompareOrdinal(one.Name, other.Name) < 0 && one.Timbre.DistanceTo(other.Timbre) < 4.5
            select $"{one.Name} and {other.Name}";

        Assert.Empty(alike);
    }

    [Fact]
    public void MusicIsLongEquallyLoudAndLoopsWithoutASeam()
    {
        foreach (var name in MusicNames)
        {
            var music = Read(name);
            Assert.True(music.Seconds >= 60, $"{name} is too short");
            Assert.True(Decibels(music.Peak()) <= -3);
            // The third argument is a tolerance, so -26.5 to -25.5 passes.
            Assert.Equal(-26, Loudness.Average(music), 0.5);

            // At the seam the wave bends no more than it does in the music around it.
            float[] seam = [.. music.Left[^2400..], .. music.Left[..2400]];
            // The last sample of the piece is at 2399 and the first at 2400. A span of four from
            // 2398 has just these two as inner samples, so the left side measures the seam alone.
            // The factor 0.9 demands a clearly sharper bend elsewhere in the 4800 samples, as the
            // seam is part of them too.
            Assert.True(SharpestBend(seam.AsSpan(2398, 4)) <= SharpestBend(seam) * 0.9f, $"{name} clicks where it starts again");
        }
    }

    [Fact]
    public void MusicIsUnpackedBeforeItIsHeard()
    {
        var mixer = new Mixer();
        var source = new SoundSource(mixer.Master) { Clip = SoundClip.Load(Path.Combine(Folder, "Inside.music")) };
        var second = new float[2 * Mixer.SampleRate];
        var music = Read("Inside");

        source.Play();
        for (var start = 0; start < 10 * Mixer.SampleRate; start += Mixer.SampleRate)
        {
            mixer.Render(second);
            // Strength ignores the order of samples, so the mixer's output can be compared with
            // left and right laid end to end. The first second counts as well: a late start would
            // lower its ratio below 0.95.
            Assert.Equal(1, Strength(second) / Strength([.. music.Left.Slice(start, Mixer.SampleRate), .. music.Right.Slice(start, Mixer.SampleRate)]), 0.05);
        }
    }

    [Fact]
    public void DamagedMusicFallsSilent()
    {
        var path = Path.Combine(Path.GetTempPath(), $"{Guid.NewGuid():N}.music");
        File.WriteAllBytes(path, File.ReadAllBytes(Path.Combine(Folder, "Inside.music"))[..10_000]);
        var clip = SoundClip.Load(path);
        // The path is gone before playing starts, so the clip can't open it again later.
        File.Delete(path);
        var mixer = new Mixer();
        var second = new float[2 * Mixer.SampleRate];

        new SoundSource(mixer.Master) { Clip = clip }.Play();
        mixer.Render(second);
        // The second call reuses the buffer, so only the second second is judged. The first may
        // still hold what the 10,000 bytes yield.
        mixer.Render(second);

        Assert.Equal(0, Strength(second));
    }

    private static double Strength(float[] samples) => Math.Sqrt(samples.Average(sample => sample * sample));

    private static Sound Read(string name) => SoundReader.Read(Folder, name);

    /// <summary>
    /// Full scale gives 0 dB, half of it about -6, and silence negative infinity.
    /// </summary>
    private static double Decibels(double level) => 20 * Math.Log10(level);

    private static double Mean(ReadOnlySpan<float> samples)
    {
        var sum = 0.0;
        foreach (var sample in samples)
        {
            sum += sample;
        }

        return sum / samples.Length;
    }

    /// <summary>
    /// Measures how far a sample lies from the midpoint of its neighbours: 0, 1, 2 gives 0, while
    /// 0, 1, 0 gives 1. The two outermost samples serve only as neighbours, so fewer than three
    /// samples give 0.
    /// </summary>
    private static float SharpestBend(ReadOnlySpan<float> samples)
    {
        var sharpest = 0f;
        for (var i = 1; i < samples.Length - 1; i++)
        {
            sharpest = Math.Max(sharpest, Math.Abs(samples[i] - (samples[i - 1] + samples[i + 1]) / 2));
        }

        return sharpest;
    }
}
