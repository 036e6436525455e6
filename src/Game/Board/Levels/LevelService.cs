namespace Pelorin.BubbleMinigame;

public sealed class LevelService : Component, IService
{
    /// <summary>The level being played.</summary>
    public int Id => 1;
}
