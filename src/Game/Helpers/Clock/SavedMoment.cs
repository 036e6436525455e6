namespace Pelorin.Manager;

/// <summary>Moments that were saved while the clock was wrong.</summary>
public static class SavedMoment
{
    /// <summary>Time zones and travels explain that much.</summary>
    private static readonly TimeSpan LongestWait = TimeSpan.FromDays(2);

    /// <summary>
    /// One that still lies ahead is waited for. If it is too far ahead for that, it counts as now: then it has to be saved anew,
    /// or it would be now for ever.
    /// </summary>
    public static DateTime Mend(DateTime saved, DateTime now) => saved - now > LongestWait ? now : saved;
}
