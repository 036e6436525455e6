/*
 * Tweens the volume of a sound source, with a separate node as the owner whose life bounds the
 * tween.
 */
namespace Vostrel.Engine.Tweens;

public static class SoundTweens
{
    private static readonly Property<SoundSource, float> Volume = new(s => s.Volume, (s, value) => s.Volume = value);

    public static Tween VolumeTo(this SoundSource source, Node owner, float volume, float seconds) =>
        Tween.To(owner, source, Volume, volume, seconds);
}
