/*
 * Makes the sounds of new pieces: Fill scatters sixteen blubs over about 0.8 s and closes with two
 * marimba notes, while Spawn stacks two blubs, a pop and a puff.
 */
namespace Pelorin.SoundBaker.Families;

/// <summary>Pieces that roll onto the board.</summary>
internal static class Filling
{
    public static Family Family => new("Filling")
    {
        [SoundEnum.BubbleFill] = Fill,
        [SoundEnum.GeneratorSpawn] = Spawn,
    };

    private static Sound Fill(Random random)
    {
        var landing = new Sound(1);
        for (var i = 0; i < 16; i++)
        {
            var share = i / 16.0;
            var force = 0.5 + 0.5 * Math.Sin(Math.PI * (share * 0.8 + 0.2));
            // The note offset runs 6, 5, 4, 3, 2 and starts again, and the cast lowers it by one
            // from i = 6 and by two from i = 11, so the patter sinks as the board fills. The last
            // draw spreads the blubs left and right.
            landing.Add(Bubbles.Blub(Hz("G4", 6 - i % 5 - (int)(share * 3)), 0.1), share * 0.8 + random.NextDouble() * 0.02, force, random.NextDouble() - 0.5);
        }

        return landing.Add(Bars.Marimba(Hz("C4"), 0.5), at: 0.82).Add(Bars.Marimba(Hz("G4"), 0.4), at: 0.83);
    }

    private static Sound Spawn(Random random) => new Sound(0.4)
        .Add(Bubbles.Blub(Hz("G3"), 0.16))
        .Add(Bubbles.Blub(Hz("G4"), 0.12), at: 0.07)
        .Add(Bubbles.Pop(random, Hz("D5")), at: 0.16, level: 0.7)
        .Add(Air.Puff(random, 0.12, 900), at: 0.15, level: 0.5);
}
