/*
 * Checks the mixer by rendering its output into arrays and measuring the samples. `Tone` makes
 * sine clips, `Source` plays them on the master bus, `Render` pulls a stretch of stereo sound, and
 * `Peak` and `SharpestBend` measure loudness and clicks. Time moves only as sound is rendered or
 * `Advance` is called, so no test but the one with a second thread depends on the clock.
 */
using Vostrel.Engine.Sound;

namespace Vostrel.Engine.Tests.Sound;

public sealed class MixerTests
{
    private readonly Mixer mixer = new();

    [Theory]
    [InlineData(0.5f, 1f, 0.5f)]
    [InlineData(0.5f, 2f, 0.25f)]
    [InlineData(0.5f, 0.5f, 1f)]
    public void ASourcePlaysForTheLengthOfItsClip(float clipSeconds, float pitch, float expectedSeconds)
    {
        // Rendering and advancing without sound must agree on when a source ends.
        foreach (var pass in new Action<double>[] { seconds => Render(seconds), mixer.Advance })
        {
            var source = Source(Tone(440, clipSeconds));
            source.Pitch = pitch;
            source.Play(delaySeconds: 0.1f);

            // The delay is not scaled by pitch. A clip of 0.5 at pitch 2 ends at 0.1 + 0.25 = 0.35
            // and is checked at 0.33 and 0.37.
            pass(expectedSeconds + 0.08);
            Assert.True(source.IsPlaying);
            pass(0.04);
            Assert.False(source.IsPlaying);
        }
    }

    [Fact]
    public void ADelayedSourceIsSilentUntilItsTime()
    {
        Source(Tone(440, 1)).Play(delaySeconds: 0.25f);

        Assert.Equal(0, Peak(Render(0.25)));
        Assert.True(Peak(Render(0.05)) > 0.4f);
    }

    [Fact]
    public void EverythingWaitsWhileTheMixerIsPaused()
    {
        var source = Source(Tone(440, 0.5f));
        source.Play();
        Render(0.1);

        mixer.IsPaused = true;
        // Sound still has to fade out after the pause is set, so the mixer is silent only once
        // more has been rendered.
        Assert.False(mixer.IsSilent);
        Render(0.1);
        Assert.True(mixer.IsSilent);
        Assert.Equal(0, Peak(Render(1)));
        // Neither rendering nor advancing may use up the clip while paused.
        mixer.Advance(1);
        Assert.True(source.IsPlaying);

        mixer.IsPaused = false;
        Assert.True(Peak(Render(0.1)) > 0.4f);
        Render(0.4);
        Assert.False(source.IsPlaying);
    }

    [Fact]
    public void ALoopHasNoSeamAndGoesOnUntilItIsStopped()
    {
        // 480 Hz for 0.1 seconds is 48 whole waves, so the clip's end meets its start. At a pitch
        // of 1.1 the loop point also falls between samples.
        var source = Source(Tone(480, 0.1f));
        source.IsLooping = true;
        source.Pitch = 1.1f;
        source.Play();

        Render(0.01);
        Assert.True(SharpestBend(Render(1)) < 0.002f);
        Assert.True(source.IsPlaying);
        source.Stop();
        // The source counts as stopped at once, although a short fade may still be heard in the
        // next 0.02 seconds.
        Assert.False(source.IsPlaying);
        Render(0.02);
        Assert.Equal(0, Peak(Render(0.1)));
    }

    [Fact]
    public void SuddenChangesAreNeverHeardAsClicks()
    {
        var bus = mixer.AddBus("Music");
        var source = new SoundSource(bus) { Clip = Tone(100, 3) };
        source.Play();
        var changes = new Action[]
        {
            () => source.Volume = 0.2f,
            () => source.Volume = 1,
            () => bus.VolumeDecibels = MixerBus.SilentDecibels,
            () => bus.VolumeDecibels = 0,
            () => bus.LowPassHertz = 300,
            () => bus.LowPassHertz = MixerBus.OpenHertz,
            () => source.IsPaused = true,
            () => source.IsPaused = false,
            source.Stop,
        };

        Render(0.1);
        var sound = new List<float>();
        foreach (var change in changes)
        {
            change();
            // 0.1003 seconds are 10.03 waves of 100 Hz, so each change meets the wave at another
            // point. The pieces are joined so that the seams between them are measured too.
            sound.AddRange(Render(0.1003));
        }

        Assert.True(SharpestBend([.. sound]) < 0.002f);
    }

    [Fact]
    public void ABusCarriesItsChildrenAndAnswersToItsParameter()
    {
        var effects = mixer.AddBus("Effects");
        mixer.Expose("EffectsVolume", effects, BusSetting.Volume);
        var child = new SoundSource(mixer.AddBus("Pops", effects)) { Clip = Tone(440, 5) };
        child.Play();
        var full = Peak(Render(0.2));

        // -6.02 decibels is a factor of 10^(-6.02 / 20), about 0.5. The sound rendered before each
        // measurement lets the change of volume run its course.
        mixer.SetParameter("EffectsVolume", -6.02f);
        Render(0.2);
        Assert.Equal(full / 2, Peak(Render(0.2)), 0.01f);

        mixer.SetParameter("EffectsVolume", -80);
        Render(0.2);
        Assert.Equal(0, Peak(Render(0.2)));

        // Away from the muted bus the source is at full level again, while the parameter keeps its
        // value.
        child.Bus = mixer.FindBus("Master")!;
        Assert.Equal(full, Peak(Render(0.2)), 0.01f);
        Assert.Equal(-80, mixer.GetParameter("EffectsVolume"));
    }

    [Fact]
    public void TheLowPassTakesTheHighsAndLeavesTheLows()
    {
        var bus = mixer.AddBus("Music");
        float LevelOf(float hertz, float cutoff)
        {
            bus.LowPassHertz = cutoff;
            var source = new SoundSource(bus) { Clip = Tone(hertz, 1) };
            source.Play();
            // Lets the start and the filter settle, so that the peak shows the steady level. The
            // render after `Stop` keeps this tone out of the next measurement.
            Render(0.3);
            var level = Peak(Render(0.2));
            source.Stop();
            Render(0.1);
            return level;
        }

        Assert.Equal(0.5f, LevelOf(8100, MixerBus.OpenHertz), 0.02f);
        Assert.Equal(0.5f, LevelOf(100, 1000), 0.02f);
        // A drop from 0.5 to below 0.02 is more than 25 times. A first-order filter would manage
        // about 8 at this distance from the cutoff.
        Assert.True(LevelOf(8100, 1000) < 0.02f);
    }

    [Fact]
    public void ThirtyLoudSourcesAtOnceStayBelowFullScale()
    {
        for (var i = 0; i < 30; i++)
        {
            // Starts 3 milliseconds apart, so all 30 overlap. Their amplitudes add up to 21, far
            // above full scale.
            Source(Tone(200 + 40 * i, 0.2f, amplitude: 0.7f)).Play(i * 0.003f);
        }

        var sound = Render(0.5);

        Assert.InRange(Peak(sound), 0.8f, 0.98f);
        // Samples simply cut off or wrapped around at full scale would bend more sharply.
        Assert.True(SharpestBend(sound) < 0.5f);
    }

    [Fact]
    public void RenderingLeavesNoGarbage()
    {
        for (var i = 0; i < 30; i++)
        {
            Source(Tone(200 + 40 * i, 0.5f)).Play();
        }

        var buffer = new float[1024];
        // The first render may still allocate, so it is kept out of the measurement.
        mixer.Render(buffer);

        Assert.Equal(0, Garbage.Of(() =>
        {
            for (var i = 0; i < 15; i++)
            {
                mixer.Render(buffer);
            }
        }));
        // Guards against a result of 0 that comes from having nothing left to play.
        Assert.Contains(buffer, sample => sample != 0);
    }

    [Fact]
    public async Task SourcesComeAndGoWhileAnotherThreadPullsSamples()
    {
        using var end = new CancellationTokenSource();
        var device = Task.Run(() =>
        {
            var buffer = new float[700];
            while (!end.IsCancellationRequested)
            {
                mixer.Render(buffer);
            }
        });

        var sources = Enumerable.Range(0, 30).Select(_ => Source(Tone(440, 0.01f))).ToArray();
        for (var i = 0; i < 20_000; i++)
        {
            // 30 and 7 have no common factor, so every source is both stopped and started at
            // changing moments.
            var source = sources[i % 30];
            if (i % 7 == 0)
            {
                source.Stop();
            }
            else
            {
                source.Play();
            }
        }

        // Sources end only as the other thread pulls samples, so the device must keep running
        // until all are done.
        Assert.True(SpinWait.SpinUntil(() => !sources.Any(source => source.IsPlaying), TimeSpan.FromSeconds(10)));
        end.Cancel();
        // Awaiting the task brings an exception from the rendering thread into the test.
        await device;
    }

    private static SoundClip Tone(float hertz, float seconds, float amplitude = 0.5f) => new("Tone", 1, Enumerable
        .Range(0, (int)(seconds * Mixer.SampleRate))
        .Select(frame => (short)(amplitude * short.MaxValue * MathF.Sin(MathF.Tau * hertz * frame / Mixer.SampleRate)))
        .ToArray());

    private SoundSource Source(SoundClip clip) => new(mixer.Master) { Clip = clip };

    private float[] Render(double seconds)
    {
        // The frames are cut to a whole number before doubling, so the array holds complete stereo
        // pairs.
        var samples = new float[(int)(seconds * Mixer.SampleRate) * 2];
        mixer.Render(samples);
        return samples;
    }

    private static float Peak(float[] samples) => samples.Max(Math.Abs);

    /// <summary>How far a sample lies from the line through its neighbours: large only at clicks.</summary>
    private static float SharpestBend(float[] stereo) => Enumerable
        .Range(1, stereo.Length / 2 - 2)
        .Max(frame => Math.Abs(stereo[frame * 2] - (stereo[frame * 2 - 2] + stereo[frame * 2 + 2]) / 2));
}
