namespace Pelorin.SoundBaker.Families;

internal static class Writing
{
    public static Family Family => new("Writing", decibels: -6)
    {
        // Heard several times a second while someone speaks: hardly more than a fingertip.
        [SoundEnum.ConversationWrite] = random => Ringing
            .Ring(Hz("G4"), [new(1, 0.6, 0.12), new(2.3, 0.3, 0.08), new(4.4, 0.15, 0.04)], 0.003)
            .Add(Air.Puff(random, 0.05, 1700, 0.8), level: 0.5),
    };
}
