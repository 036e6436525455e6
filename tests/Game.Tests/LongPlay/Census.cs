namespace Pelorin.Tests.LongPlay;

/// <summary>How much there is of everything that could pile up in a running game.</summary>
internal readonly record struct Census(int Components, int Routines, int Tweens, long Kilobytes)
{
    public static Census Take(Runtime runtime) => new(
        runtime.Scenes.Active.Roots.Concat(runtime.Scenes.Kept.Roots).Sum(root => root.GetAllInChildren<Component>(includeInactive: true).Count),
        runtime.Routines.Count,
        runtime.Tweens.Total,
        GC.GetTotalMemory(forceFullCollection: true) / 1024);

    /// <summary>Far more than a game needs that cleans up after itself.</summary>
    public bool IsTooMuch => Components > 6000 || Routines > 100 || Tweens > 3000;
}
