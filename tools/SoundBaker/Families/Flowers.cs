namespace Pelorin.SoundBaker.Families;

/// <summary>Things that grow: harp tones that open like a leaf.</summary>
internal static class Flowers
{
    public static Family Family => new("Flowers")
    {
        [SoundEnum.FlowerBlockerOpen] = random => Harp("C4 E4 G4 C5 E5", 0.045).Add(Leaves(random, 0.3), level: 0.5),
        [SoundEnum.FlowerBlockerDestroy] = random => Harp("G5 D5 A4", 0.04).Add(Leaves(random, 0.25)),
        [SoundEnum.FlowerShelfDestroy] = random => Harp("A4 E5 A5", 0.03).Add(Leaves(random, 0.35)).Add(Debris.Wood(Hz("C4"), 0.7)),
    };

    private static Sound Harp(string notes, double every) =>
        Phrase.Play(notes, every, hertz => PluckedString.Nylon(hertz, 0.75, 0.9, finger: 0.4)).InRoom(0.6, 0.15);

    private static Sound Leaves(Random random, double seconds) => Sound
        .Of(seconds, _ => random.NextDouble() < 0.08 ? random.NextDouble() * 2 - 1 : 0)
        .BandPass(3500, 0.9)
        .Shape(time => Rise(time, 0.01) * Decay(time, seconds));
}
