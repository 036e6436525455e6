/*
 * Rings the bells of the house from one Chime, used singly for the door, in fast alternation by
 * Ring for the telephone, and cut short among falling metal when a bell breaks.
 */
namespace Pelorin.SoundBaker.Families;

/// <summary>Bells of the house: door, telephone, the little one on the counter.</summary>
internal static class HouseBells
{
    public static Family Family => new("House bells")
    {
        [SoundEnum.DoorBell] = _ => Chime("E5", 1.4).Add(Chime("C5", 1.8), at: 0.45).InRoom(0.7, 0.15),
        [SoundEnum.TelephoneRinging] = _ => Ring(0.7).Add(Ring(0.7), at: 1.0),
        [SoundEnum.BellBreak] = random => Chime("A5", 0.5).Add(Debris.Fall(random, 0.6, 9, "A4", 6, Debris.Metal), at: 0.05, level: 0.7),
    };

    /// <summary>
    /// The partials' last numbers scale with seconds, except the highest, whose 0.06 keeps the
    /// strike equally short on long and short bells.
    /// </summary>
    private static Sound Chime(string note, double seconds) => Ringing
        .Ring(Hz(note), [new(0.5, 0.2, seconds), new(1, 0.6, seconds), new(1.2, 0.12, seconds * 0.5), new(2, 0.3, seconds * 0.6), new(3.01, 0.3, seconds * 0.2), new(4.1, 0.25, seconds * 0.1), new(5.4, 0.2, 0.06)], 0.001);

    /// <summary>A clapper between two bells.</summary>
    private static Sound Ring(double seconds)
    {
        var ring = new Sound(seconds);
        // Strikes fall every 0.045 s while they start within the length: 0.7 s gives sixteen, the
        // last at 0.675 s, and each chime overlaps the ones after it.
        for (var i = 0; i * 0.045 < seconds; i++)
        {
            ring.Add(Chime(i % 2 == 0 ? "G5" : "A5", 0.35), i * 0.045, 0.5);
        }

        return ring;
    }
}
