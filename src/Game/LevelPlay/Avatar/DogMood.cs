namespace Pelorin.BubbleMinigame;

public enum DogMood
{
    Content,

    /// <summary>Things are going well.</summary>
    Happy,

    /// <summary>Something great has just happened.</summary>
    Cheering,

    Barking,
    Sad,
}
