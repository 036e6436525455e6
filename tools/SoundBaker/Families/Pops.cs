namespace Pelorin.SoundBaker.Families;

/// <summary>Single pieces that burst, and the level's board as it fills.</summary>
internal static class Pops
{
    public static Family Family => new("Pops")
    {
        [SoundEnum.BubbleDestroy] = random => Bubbles.Pop(random, Hz("C5")),
        [SoundEnum.BubbleDestroyTwo] = random => Bubbles.Pop(random, Hz("E5")),
        [SoundEnum.BubbleDestroyThree] = random => Bubbles.Pop(random, Hz("G5")),
        [SoundEnum.BubbleDestroyFour] = random => Bubbles.Pop(random, Hz("A5")),
    };
}
