namespace Pelorin.SoundBaker.Families;

/// <summary>Coins: two thin discs of metal that touch.</summary>
internal static class Coins
{
    public static Family Family => new("Coins", decibels: -3)
    {
        [SoundEnum.CoinPuzzle] = _ => Clink("G6", 0.8).Add(Clink("C7", 1), at: 0.06),
        [SoundEnum.FlyingCoin] = _ => Clink("E6", 1),
        [SoundEnum.MoneyCount] = random => Rain(random, 0.5, 8),
        [SoundEnum.BoughtSoftCurrency] = random => Rain(random, 0.9, 18).Add(Coin("C7", 1), at: 0.9).Add(Coin("G6", 0.8), at: 0.94),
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

    private static Sound Rain(Random random, double seconds, int count)
    {
        var rain = new Sound(seconds);
        string[] notes = ["G6", "A6", "C7", "D7", "E6"];
        for (var i = 0; i < count; i++)
        {
            rain.Add(Coin(notes[random.Next(notes.Length)], 0.5 + 0.4 * random.NextDouble()), seconds * (i + 0.4 * random.NextDouble()) / count, pan: random.NextDouble() - 0.5);
        }

        return rain;
    }

    private static Sound Drawer(Random random) => Debris.Wood(Hz("G3"), 1).Add(Air.Puff(random, 0.06, 1600), level: 0.7);
}
