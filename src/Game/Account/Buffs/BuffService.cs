namespace Pelorin.Manager;

/// <summary>Counts down what makes the game easier or richer for a while, a step every real second.</summary>
public sealed partial class BuffService : Component, IService, IUpdating
{
    /// <summary>Seconds. Some computers count all of their sleep as one frame, and buffs that begin afterwards would make up for it.</summary>
    private const float LongestFrame = 60;

    private readonly List<BuffCountdown> active = [];

    private float secondsToTick;

    /// <summary>Raised with the seconds left.</summary>
    public event Action<BuffType, int>? OnBuffTick;

    /// <summary>Begun where seconds are left, over where none are.</summary>
    public event Action<BuffCountdown>? OnToggleBuffActive;

    private static PlayerAccountService Account => ServiceManager.GetService<PlayerAccountService>();

    private static DateTime Now => ServiceManager.GetService<TimeService>().UtcNow;

    /// <summary>Buffs of the last run come back with the first scene.</summary>
    public void OnAfterSceneChanged() => ShowActiveBuffs();

    /// <summary>Also those that have come wrapped, and are in effect from now on.</summary>
    public void ShowActiveBuffs()
    {
        BeginWrapped();
        foreach (var countdown in GetActiveBuffs())
        {
            Show(countdown);
        }
    }

    public void ActivateBuff(BuffType type, int minutes)
    {
        var seconds = minutes * 60;
        var isWrapped = ServiceManager.GetService<CurrencyService>().IsWrapping;
        if (isWrapped)
        {
            var begin = Now.AddSeconds(Math.Max(0, GetRemainingTime(type)));
            Account.SetWrappedBuffs([.. Account.GetWrappedBuffs(), new(type, begin, seconds)]);
        }

        Account.AddOrReplaceBuffActivation(new BuffActivation(type, Now, seconds));
        if (!isWrapped)
        {
            Show(new BuffCountdown(type, IsBuffActive(type) ? GetRemainingTime(type) : seconds));
        }
    }

    public bool IsBuffActive(BuffType type) => PlaceOf(type) >= 0;

    /// <summary>In seconds, or -1.</summary>
    public int GetRemainingTime(BuffType type) => RemainingTime(Account.GetBuffActivations(), type);

    public IEnumerable<BuffCountdown> GetActiveBuffs()
    {
        var activations = Account.GetBuffActivations();
        foreach (var type in Enum.GetValues<BuffType>())
        {
            if (RemainingTime(activations, type) is >= 0 and var seconds)
            {
                yield return new BuffCountdown(type, seconds);
            }
        }
    }

    /// <summary>Those of another savegame, whose place the present one has taken.</summary>
    internal void EndForeign()
    {
        foreach (var countdown in active.FindAll(countdown => GetRemainingTime(countdown.Type) < 0))
        {
            active.Remove(countdown);
            OnToggleBuffActive?.Invoke(countdown with { SecondsLeft = 0 });
        }
    }

    void IUpdating.Update()
    {
        secondsToTick -= Math.Min(Clock.RealDelta, LongestFrame);
        if (secondsToTick <= 0)
        {
            secondsToTick++;
            Tick();
        }
    }

    /// <summary>A player who has left a present closed for a while, or the game, gets back what has run out in it.</summary>
    private static void BeginWrapped()
    {
        var wrapped = Account.GetWrappedBuffs();
        if (wrapped.Count == 0)
        {
            return;
        }

        var now = Now;
        Account.SaveTogether(() =>
        {
            foreach (var (type, begin, seconds) in wrapped)
            {
                if (now > begin)
                {
                    Account.AddOrReplaceBuffActivation(new(type, now, (int)Math.Min(seconds, (now - begin).TotalSeconds)));
                }
            }

            Account.SetWrappedBuffs([]);
        });
    }

    // From the last to the first, since listeners may start other buffs.
    private void Tick()
    {
        for (var i = active.Count - 1; i >= 0; i--)
        {
            active[i] = active[i] with { SecondsLeft = active[i].SecondsLeft - 1 };
            OnBuffTick?.Invoke(active[i].Type, active[i].SecondsLeft);
            if (active[i] is { SecondsLeft: <= 0 } over)
            {
                active.RemoveAt(i);
                OnToggleBuffActive?.Invoke(over);
            }
        }
    }

    private void Show(BuffCountdown countdown)
    {
        var place = PlaceOf(countdown.Type);
        if (place >= 0)
        {
            active[place] = countdown;
            OnBuffTick?.Invoke(countdown.Type, countdown.SecondsLeft);
        }
        else
        {
            active.Add(countdown);
            OnToggleBuffActive?.Invoke(countdown);
        }
    }

    private int PlaceOf(BuffType type) => active.FindIndex(countdown => countdown.Type == type);

    private static int RemainingTime(List<BuffActivation> activations, BuffType type)
    {
        var now = Now;
        foreach (var activation in activations)
        {
            if (activation.Type == type && activation.RunsAt(now))
            {
                return activation.Duration - (int)(now - activation.ActivationDate).TotalSeconds;
            }
        }

        return -1;
    }
}
