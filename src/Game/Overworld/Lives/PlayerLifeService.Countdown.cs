using System.Collections;

namespace Pelorin.UI;

/// <summary>The time until the next life.</summary>
public sealed partial class PlayerLifeService
{
    private static readonly TimeSpan LongestTick = TimeSpan.FromMinutes(1);

    private Routine? countdown;
    private float secondsLeft;
    private VOPlayerLifeTime? offlineData;

    /// <summary>When the player was here last. That time may be over by now.</summary>
    public bool WereEndless => offlineData is { LastTimePlayed: var left }
        && Account.GetBuffActivations().Exists(buff => buff.Type == BuffType.InfiniteLifes && buff.RunsAt(left));

    /// <summary>As many as the whole wait as long as no countdown has ticked.</summary>
    public int GetSecondsLeft() => secondsLeft == 0 ? WaitTimeForNewLifeInSeconds : (int)secondsLeft;

    /// <summary>Until all lives are back. A level that is being played will cost one more.</summary>
    public int GetSecondsToMaxLife()
    {
        var comingNext = Account.GetStartedLevel() == PlayerAccountService.NoLevel ? 1 : 0;
        return (int)secondsLeft + (MaxLifes - CurrentLifeAmount - comingNext) * WaitTimeForNewLifeInSeconds;
    }

    public VOPlayerLifeTime TakeNote() => new(ServiceManager.GetService<TimeService>().UtcNow, GetSecondsLeft());

    public void SetOfflineData(VOPlayerLifeTime? data) => offlineData = data;

    public void HandlePause(bool paused)
    {
        if (!Account.IsInitialized)
        {
            return;
        }

        if (paused)
        {
            offlineData = TakeNote();
            StopCountdown();
        }
        else
        {
            CheckOfflineData();
        }
    }

    /// <summary>Gives the lives that have come back while the player was away, and goes on counting where it would be now.</summary>
    public void CheckOfflineData()
    {
        if (offlineData == null || WaitTimeForNewLifeInSeconds == 0)
        {
            return;
        }

        var away = TakeNote().LastTimePlayed - offlineData.LastTimePlayed;
        var (lives, rest) = EarnedIn(away, offlineData.SecondsLeft, WaitTimeForNewLifeInSeconds);
        offlineData = null;
        if (countdown == null && !HasMaxLifes())
        {
            StartCountdown(rest);
            CurrentLifeAmount += lives;
        }
    }

    /// <summary>A clock that was set back takes no lives and makes nobody wait longer.</summary>
    private static (int Lives, int SecondsToNext) EarnedIn(TimeSpan away, int secondsToFirst, int secondsForOne)
    {
        var sinceFirst = (long)Math.Max(0, away.TotalSeconds) - secondsToFirst;
        return sinceFirst < 0
            ? (0, (int)-sinceFirst)
            : ((int)Math.Min(1 + sinceFirst / secondsForOne, short.MaxValue), secondsForOne - (int)(sinceFirst % secondsForOne));
    }

    /// <summary>Another savegame may have taken the place of the one that was counted for.</summary>
    private void OnAccountLoaded()
    {
        StopCountdown();
        CheckOfflineData();
        if (countdown == null && !LifesFull())
        {
            StartCountdown(WaitTimeForNewLifeInSeconds);
        }
    }

    private void StartCountdown(float seconds)
    {
        // The window may be minimised again before the first tick.
        secondsLeft = seconds;
        countdown = Run(CountDown(seconds));
    }

    private void StopCountdown()
    {
        countdown?.Stop();
        countdown = null;
    }

    private IEnumerator CountDown(float seconds)
    {
        while (seconds >= 0)
        {
            var whole = (int)seconds;
            var before = TakeNote();
            do
            {
                yield return null;
                seconds -= Clock.RealDelta;
            }
            while ((int)seconds == whole);

            // A computer that sleeps counts no frames, or all of its sleep as one.
            if (TakeNote().LastTimePlayed - before.LastTimePlayed > LongestTick)
            {
                countdown = null;
                offlineData = before;
                CheckOfflineData();
                yield break;
            }

            secondsLeft = seconds;
            PlayerLifeTickAction?.Invoke(whole);
        }

        secondsLeft = WaitTimeForNewLifeInSeconds;
        countdown = null;
        CurrentLifeAmount++;
    }
}
