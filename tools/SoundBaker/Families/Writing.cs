namespace Pelorin.SoundBaker.Families;

internal static class Writing
{
    public static Family Family => new("Writing")
    {
        // Heard several times a second while someone speaks: hardly more than a fingertip.
        [SoundEnum.ConversationWrite] = random => Ringing
            .Ring(Hz("A4"), [new(1, 0.7, 0.1), new(2, 0.3, 0.07), new(3, 0.12, 0.04)], 0.004)
            .Add(Air.Puff(random, 0.02, 3000), level: 0.25),
    };
}
