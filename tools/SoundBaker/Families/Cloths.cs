/*
 * Makes cloth and paper sounds through Rustle, which lays one whoosh of air per fold and then lets
 * the level flicker at random; the paper recipes differ mainly in their higher hertz.
 */
namespace Pelorin.SoundBaker.Families;

/// <summary>Cloth and paper: soft rustle without a tone.</summary>
internal static class Cloths
{
    public static Family Family => new("Cloths", decibels: -5)
    {
        [SoundEnum.Cloth] = random => Rustle(random, 0.45, 3, 1500),
        [SoundEnum.ClothTouch] = random => Rustle(random, 0.2, 1, 1300),
        [SoundEnum.RivodaSwitchCloth] = random => Rustle(random, 0.8, 5, 1800),
        [SoundEnum.CarpetSpawn] = random => Rustle(random, 0.3, 2, 800).Add(Air.Puff(random, 0.16, 420), at: 0.2, level: 1.2),
        [SoundEnum.Paper] = random => Rustle(random, 0.4, 4, 4200),
        [SoundEnum.TurnPage] = random => Rustle(random, 0.32, 2, 3600),
    };

    private static Sound Rustle(Random random, double seconds, int folds, double hertz)
    {
        var rustle = new Sound(seconds);
        for (var i = 0; i < folds; i++)
        {
            // Folds last 1.3 shares but start 0.9 shares apart, so they overlap: 0.45 s in 3 folds
            // gives whooshes of 0.195 s, one every 0.135 s.
            var length = seconds / folds * 1.3;
            rustle.Add(Air.Whoosh(random, length, hertz * (0.8 + 0.5 * random.NextDouble()), hertz * (1 + 0.6 * random.NextDouble()), 1.2), i * seconds / folds * 0.9, 0.6 + 0.4 * random.NextDouble());
        }

        // Folds catch and slip, many times a second.
        var slip = 0.0;
        // The level depends on the call before it: slip jumps to 1 with a chance of 0.002,
        // otherwise loses 0.4 percent, and the 0.3 keeps the rustle from falling silent between
        // catches.
        return rustle.Shape(_ => 0.3 + (slip = random.NextDouble() < 0.002 ? 1 : slip * 0.996));
    }
}
