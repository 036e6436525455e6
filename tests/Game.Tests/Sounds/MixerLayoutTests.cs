/*
 * Turns down one volume of the game's mixer at a time and plays a hum through the buses one after
 * another to find out which fall silent.
 */
namespace Pelorin.Tests.Sounds;

public sealed class MixerLayoutTests
{
    [Theory]
    [InlineData(MixerLayout.MusicVolume, SoundBus.BGM)]
    [InlineData(MixerLayout.InterfaceVolume, SoundBus.UI)]
    [InlineData(MixerLayout.PowerupsVolume, SoundBus.Powerups)]
    [InlineData(MixerLayout.EffectsVolume, SoundBus.SFX, SoundBus.Cutscenes, SoundBus.Blocker, SoundBus.Powerups, SoundBus.Puzzle, SoundBus.MoneyCount)]
    public void EachVolumeSilencesItsOwnBusesOnly(string volume, params SoundBus[] silenced)
    {
        var mixer = new Mixer();
        mixer.AddGameBuses();
        mixer.SetParameter(volume, MixerBus.SilentDecibels);

        // Enum.GetValues goes by number, so the buses in the test data must stand in that order
        // too.
        Assert.Equal(silenced, Enum.GetValues<SoundBus>().Where(bus => !IsHeard(mixer, bus)));
    }

    private static bool IsHeard(Mixer mixer, SoundBus bus)
    {
        var samples = new float[Mixer.SampleRate / 2];
        var source = new SoundSource(mixer.FindBus(bus.ToString())!)
        {
            // 480 frames hold five whole waves of 96, so the loop has no jump. The peak is about
            // 0.27 of full scale, far above the threshold of 0.01.
            Clip = new("Hum", 1, Enumerable.Range(0, 480).Select(frame => (short)(9000 * Math.Sin(frame * Math.Tau / 96))).ToArray()),
            IsLooping = true,
        };

        source.Play();
        mixer.Render(samples);
        source.Stop();
        // Lets whatever still sounds after Stop run out before the next bus is tried on the same
        // mixer.
        mixer.Render(new float[Mixer.SampleRate / 2]);
        return samples[^1000..].Max() > 0.01f;
    }
}
