/*
 * Pairs a run of plucked strings for opening with rustling Leaves for destruction; the two destroy
 * recipes glide in opposite directions, down for the blocker and up for the shelf.
 */
namespace Pelorin.SoundBaker.Families;

/// <summary>Things that grow: harp tones that open like a leaf, and leaves that fall.</summary>
internal static class Flowers
{
    public static Family Family => new("Flowers")
    {
        [SoundEnum.FlowerBlockerOpen] = random => Harp("C4 G4 C5 E5 G5 C6", 0.06).Add(Leaves(random, 0.6)),
        [SoundEnum.FlowerBlockerDestroy] = random => Leaves(random, 0.5).Add(Bubbles.Glide(Hz("A5"), Hz("D4"), 0.3), level: 0.35).Add(Air.Puff(random, 0.09, 1500), level: 0.5),
        [SoundEnum.FlowerShelfDestroy] = random => Leaves(random, 0.6).Add(Bubbles.Glide(Hz("D4"), Hz("A5"), 0.25), at: 0.03, level: 0.3).Add(Debris.Wood(Hz("C4"), 0.7)),
    };

    private static Sound Harp(string notes, double every) =>
        Phrase.Play(notes, every, hertz => PluckedString.Nylon(hertz, 0.75, 0.9, finger: 0.4)).InRoom(1.1, 0.3);

    /// <summary>
    /// About 8 percent of the samples are random clicks and the rest are zero, which gives a dry,
    /// grainy rustle where full noise would hiss. The filter then takes the clicks to around 4200
    /// Hz.
    /// </summary>
    private static Sound Leaves(Random random, double seconds) => Sound
        .Of(seconds, _ => random.NextDouble() < 0.08 ? random.NextDouble() * 2 - 1 : 0)
        .BandPass(4200, 0.9)
        .Shape(time => Rise(time, 0.01) * Decay(time, seconds));
}
