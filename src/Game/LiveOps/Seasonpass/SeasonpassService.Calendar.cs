using System.Collections;

namespace Manager;

/// <summary>Seasons begin and end when the player comes into the clinic, and wait with their popups until nothing else is going on there.</summary>
public sealed partial class SeasonpassService
{
    private Routine? waiting;
    private Action? postponed;

    /// <summary>
    /// The player must leave the season: it has ended, or another one runs and this one was begun by a wrong clock or has gone from
    /// the sheet.
    /// </summary>
    private bool MustLeave => saved.ActivePass != null
        && (season != null && SeasonCalendar.IsOver(season, Now)
            || (season == null || SeasonCalendar.WasBegunTooEarly(season, Now)) && GetCurrentSeason() != null);

    /// <summary>Answers whether the player is in a season now. One that has gone from the sheet may come back.</summary>
    public bool CheckForNewSeason()
    {
        if (saved.ActivePass != null)
        {
            ServiceLogger.Log(this, "Attempted to check for new season while a season was still active.", ServiceLogger.LogTypes.Warning);
            return HasActiveSeason;
        }

        if (GetCurrentSeason() is not { } current)
        {
            return false;
        }

        StartSeason(current);
        return true;
    }

    /// <summary>Answers whether the season will end as soon as the clinic is quiet. Then its list has nothing more to sell.</summary>
    public bool CheckForSeasonEnd()
    {
        if (MustLeave)
        {
            Popups.Get<SeasonpassPopup>()?.ForceClose();
            DelayedAction(EndSeason);
        }

        return MustLeave;
    }

    internal void ArriveInClinic()
    {
        if (!CheckForSeasonEnd() && (HasActiveSeason || saved.ActivePass == null && CheckForNewSeason()))
        {
            if (Account.GetAnnouncedSeason() != season!.Start)
            {
                DelayedAction(Announce);
            }
            else if (hasNewRank)
            {
                DelayedAction(static () => Popups.OpenPopup<SeasonpassPopup>());
            }

            hasNewRank = false;
        }

        SeasonpassChanged?.Invoke();
    }

    /// <summary>Whoever has been in it before, with a clock that has jumped since, goes on where that ended.</summary>
    private void StartSeason(SeasonpassTemplate next)
    {
        Change(() =>
        {
            season = next;
            saved = new() { ActivePass = next.Name, TimesLevelLost = saved.TimesLevelLost };
            Account.SetSeasonStart(next.Start);
            if (Account.GetLeftSeason(next.Start) is { } left)
            {
                saved.Points = left.Points;
                saved.PurchasedTracks.AddRange(left.Tracks);
                saved.CollectedRewards.AddRange(FindPending().Select(present => present.Id));
                Account.SetAnnouncedSeason(next.Start);

                // With the golden basket there is room for more of them again.
                ServiceManager.GetService<PlayerLifeService>().CurrentLifeAmount = Account.GetPlayerLifes();
            }

            var ahead = Account.GetTracksAhead();
            Account.SetTracksAhead([]);
            ahead.ForEach(SetTrackPurchased);
        });
        SeasonpassChanged?.Invoke();
    }

    private void Announce()
    {
        if (season != null)
        {
            Popups.EnqueuePopup<SeasonpassStartPopup>();
        }
    }

    /// <summary>Whoever closes the game before that is told again.</summary>
    internal void NoteAnnouncement()
    {
        if (season != null)
        {
            Account.SetAnnouncedSeason(season.Start);
        }
    }

    /// <summary>Whoever closes the game over the news is told again.</summary>
    private void EndSeason()
    {
        if (MustLeave && (season == null || SeasonCalendar.IsOver(season, Now)))
        {
            Popups.OpenPopup<SeasonpassEndPopup, SeasonpassEndPopupData>(new(SeasonName, LeaveSeason));
        }
        else
        {
            LeaveSeason();
        }
    }

    /// <summary>All that was earned is the player's before it is shown.</summary>
    internal void LeaveSeason()
    {
        if (!MustLeave)
        {
            return;
        }

        var pending = FindPending();
        var fitting = LeaveOutLives(pending);
        if (pending.Count > 0 && fitting.Count == 0)
        {
            TellOfFullLives();
            return;
        }

        IReadOnlyList<Reward> goods = [];
        Change(() =>
        {
            goods = Grant(fitting);
            if (season != null)
            {
                Account.AddLeftSeason(new(season.Start, saved.Points, [.. saved.PurchasedTracks.Distinct()]));
            }

            saved = new() { TimesLevelLost = saved.TimesLevelLost };
            season = null;
            hasNewRank = false;

            // The room for more of them has gone with the golden basket.
            ServiceManager.GetService<PlayerLifeService>().CurrentLifeAmount = Account.GetPlayerLifes();
        });
        SeasonpassChanged?.Invoke();
        ShowGranted(goods, BeginNext);
    }

    /// <summary>In the place of the popup that has told of the last one.</summary>
    private void BeginNext()
    {
        if (PelorinSceneService.IsInClinic && saved.ActivePass == null && CheckForNewSeason()
            && Account.GetAnnouncedSeason() != season!.Start)
        {
            Announce();
        }
    }

    /// <summary>The last one that was asked for counts.</summary>
    private void DelayedAction(Action callback)
    {
        postponed = callback;
        waiting?.Stop();
        waiting = Run(WaitForQuiet());

        IEnumerator WaitForQuiet()
        {
            while (postponed != null)
            {
                yield return Wait.Seconds(0.1f);
                GoOnIfQuiet();
            }
        }
    }

    /// <summary>Also called when a popup has just gone, before the player sees the clinic without it.</summary>
    private void GoOnIfQuiet()
    {
        if (postponed is { } callback && PelorinSceneService.IsInClinic && QuietMoment.IsNow)
        {
            postponed = null;
            callback();
        }
    }
}
