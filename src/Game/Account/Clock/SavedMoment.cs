namespace Pelorin.Manager;

/// <summary>Moments that lie too far ahead: either the clock was wrong when they were saved, or it is now.</summary>
public static class SavedMoment
{
    /// <summary>Time zones and travels explain that much.</summary>
    private static readonly TimeSpan LongestWait = TimeSpan.FromDays(2);

    /// <summary>A clock that has gone further on than that was set, and may still be wrong.</summary>
    private static readonly TimeSpan LongestAbsence = TimeSpan.FromDays(100);

    /// <summary>
    /// One that still lies ahead is waited for. If it is too far ahead for that, it counts as now: then it has to be saved anew,
    /// or it would be now for ever.
    /// </summary>
    public static DateTime Mend(DateTime saved, DateTime now) => saved - now > LongestWait ? now : saved;

    extension(PlayerAccountService account)
    {
        /// <summary>Like <see cref="Mend(DateTime, DateTime)"/>, but the old moment comes back when the clock jumps there.</summary>
        /// <param name="name">Of what was saved.</param>
        public DateTime MendMoment(string name, DateTime saved)
        {
            var now = account.Now;
            var replaced = account.GenericGet<Dictionary<string, Replacement>>("ReplacedMoments", []);
            var old = replaced.TryGetValue(name, out var known) && known.Instead == saved ? known.Old : saved;
            if (old <= now)
            {
                return old;
            }

            var instead = now - saved > LongestAbsence ? now : Mend(saved, now);
            if (instead != saved)
            {
                replaced[name] = new(old, instead);
            }
            else if (now - saved > LongestWait)
            {
                // The clock has run on from there, so it is right, and the old moment was wrong.
                replaced.Remove(name);
            }

            account.GenericSet("ReplacedMoments", replaced, save: false);
            return instead;
        }
    }

    private readonly record struct Replacement(DateTime Old, DateTime Instead);
}
