/*
 * Builds door and furniture noises from layers of wood, metal and air. DoorClose and ShelvesBreak
 * share the impact made by Slam, and Fittings adds small bounces of metal, alone in KnobFall and
 * at a lower level under the falling shelves. HammerUse repeats Blow three times, 0.22 s apart and
 * each a little louder.
 */
namespace Pelorin.SoundBaker.Families;

/// <summary>Furniture and doors of the clinic: heavy wood, loose fittings.</summary>
internal static class Doors
{
    public static Family Family => new("Doors")
    {
        [SoundEnum.DoorClose] = random => Air.Whoosh(random, 0.25, 250, 600).Add(Slam(random), at: 0.18).InRoom(0.5, 0.15),
        [SoundEnum.KnobFall] = random => Fittings(random, 0.7, 7, "E5"),
        [SoundEnum.ShelvesBreak] = random => Slam(random)
            .Add(Debris.Fall(random, 0.9, 16, "C3", 8, Debris.Wood), at: 0.03)
            .Add(Fittings(random, 0.5, 5, "A4"), at: 0.3, level: 0.4)
            .InRoom(0.5, 0.15),
        [SoundEnum.HammerUse] = random => Enumerable.Range(0, 3).Aggregate(new Sound(0.6), (blows, i) => blows.Add(Blow(random), at: i * 0.22, level: 0.85 + 0.075 * i)),
    };

    /// <summary>
    /// Two knocks of wood 8 ms apart, too close to hear as separate blows, over a low boom and a
    /// puff of air.
    /// </summary>
    private static Sound Slam(Random random) => Debris.Wood(Hz("G2"), 1)
        .Add(Debris.Wood(Hz("D3"), 0.7), at: 0.008)
        .Add(Air.Boom(75, 0.2), level: 0.8)
        .Add(Air.Puff(random, 0.09, 700), level: 0.8);

    private static Sound Blow(Random random) => Ringing
        .Ring(Hz("E3"), [new(1, 0.6, 0.16), new(1.59, 0.4, 0.12), new(2.57, 0.3, 0.08), new(5.1, 0.15, 0.04)])
        .Add(Air.Puff(random, 0.02, 3000), level: 0.3);

    /// <summary>A little thing of brass that bounces ever faster.</summary>
    private static Sound Fittings(Random random, double seconds, int bounces, string note)
    {
        var fall = new Sound(seconds);
        for (var i = 0; i < bounces; i++)
        {
            // Both force and waiting time shrink by a fixed factor. With 0.7 s the first bounces
            // fall at 0, 0.238 and 0.395 s with forces 1, 0.72 and 0.52, and no bounce starts as
            // late as the full length.
            var force = Math.Pow(0.72, i);
            fall.Add(Debris.Metal(Hz(note, random.Next(2)), force), seconds * (1 - Math.Pow(0.66, i)));
        }

        return fall;
    }
}
