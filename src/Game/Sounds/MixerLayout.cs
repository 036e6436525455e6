/*
 * Builds the mixer's buses and names the settings that PLAudioService changes later. Bus names
 * come from SoundBus, because BusSources looks up a bus for each name of that enum; a new member
 * needs a bus here too.
 */
namespace Pelorin.Audio;

/// <summary>The game's buses and the settings that are changed while it runs.</summary>
public static class MixerLayout
{
    public const string MusicVolume = "BGMVolume";
    public const string MusicLowPass = "LowPassBGM";
    public const string EffectsVolume = "SFXVolume";
    public const string InterfaceVolume = "UIVolume";
    public const string PowerupsVolume = "PowerUpVolume";

    public static void AddGameBuses(this Mixer mixer)
    {
        var music = mixer.AddBus(nameof(SoundBus.BGM));
        mixer.Expose(MusicVolume, music, BusSetting.Volume);
        mixer.Expose(MusicLowPass, music, BusSetting.LowPass);

        // Not placed under the effects bus, which is why SetSFX sets this volume separately.
        mixer.Expose(InterfaceVolume, mixer.AddBus(nameof(SoundBus.UI)), BusSetting.Volume);

        // Has to exist before the buses below, which take it as their parent.
        var effects = mixer.AddBus(nameof(SoundBus.SFX));
        mixer.Expose(EffectsVolume, effects, BusSetting.Volume);
        mixer.Expose(PowerupsVolume, mixer.AddBus(nameof(SoundBus.Powerups), effects), BusSetting.Volume);
        mixer.AddBus(nameof(SoundBus.Cutscenes), effects);
        mixer.AddBus(nameof(SoundBus.Blocker), effects);
        mixer.AddBus(nameof(SoundBus.Puzzle), effects);
        mixer.AddBus(nameof(SoundBus.MoneyCount), effects);
    }
}
