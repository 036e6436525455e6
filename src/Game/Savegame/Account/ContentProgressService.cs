namespace Pelorin.Manager;

public sealed class ContentProgressService : Component, IService
{
    public bool AllLevelsArePlayed() => false;

    /// <summary>The level that comes next once all have been played.</summary>
    public int GetNextRandomLevelId() => 1;
}
