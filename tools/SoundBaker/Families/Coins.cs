namespace Pelorin.SoundBaker.Families;

/// <summary>Coins: two thin discs of metal that touch.</summary>
internal static class Coins
{
    public static Family Family => new("Coins", decibels: -3)
    {
        [SoundEnum.CoinPuzzle] = _ => Clink("G6", 0.8).Add(Clink("C7", 1), at: 0.06),
        [SoundEnum.FlyingCoin] = _ => Clink("E6", 1),

        // Heard many times a second after a win: together they rain.
        [SoundEnum.MoneyCount] = _ => Coin("C7", 1).Shape(time => Decay(time, 0.15)),
        [SoundEnum.BoughtSoftCurrency] = _ => Coin("G6", 0.8).Add(Coin("C7", 1), at: 0.07),

        [SoundEnum.Buy] = random => Drawer(random).Add(Coin("E6", 0.9), at: 0.09).Add(Coin("A6", 1), at: 0.15),
    };

    private static Sound Coin(string note, double force)
    {
        var hertz = Hz(note);
        return Ringing.Ring(hertz, [new(1, 0.55, 0.4), new(1.006, 0.3, 0.5), new(1.52, 0.25, 0.22), new(2.41, 0.2, 0.12), new(3.6, 0.12, 0.05)], 0.0008)
            .Shape(_ => force);
    }

    /// <summary>Between all notes, because it is played at any pitch.</summary>
    private static Sound Clink(string near, double force) => Ringing
        .Ring(Hz(near), [new(1, 0.3, 0.3), new(1.31, 0.32, 0.3), new(1.74, 0.3, 0.3), new(2.41, 0.25, 0.2), new(3.6, 0.12, 0.06)], 0.0008)
        .Shape(_ => force);

    private static Sound Drawer(Random random) => Debris.Wood(Hz("G3"), 1).Add(Air.Puff(random, 0.06, 1600), level: 0.7);
}
