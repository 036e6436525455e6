using System.Collections;

namespace Pelorin.StoryChallenges;

/// <summary>Now and then the story asks the player to hurry: a few tasks in a row, for a reward.</summary>
public sealed partial class StoryChallengeService : Component, IService, IStatNotifier
{
    private readonly Countdown countdown = new();
    private readonly HashSet<int> unlockableCutsceneIds = [];
    private IReadOnlyList<StoryChallengeTemplate> storyChallenges = [];

    /// <summary>During a cutscene, whose end decides.</summary>
    private bool timeRanOut;

    private bool wasLostPopupShown;

    public event Action<TimeSpan>? OnTimerTick;

    public event Action<StoryChallengeTemplate>? OnStoryChallengestarted;

    /// <summary>How far the player is, from 0 to 1.</summary>
    public event Action<float>? OnStoryChallengeAdvanced;

    public event Action? OnStoryChallengeEnded;

    public event PlayerStatArgs? EventPlayerActionDone;

    public StoryChallengeTemplate? CurrentChallenge { get; private set; }

    /// <summary>Cutscenes after the first one that the player has seen.</summary>
    public int CurrentProgress { get; private set; }

    public int MaxProgress { get; private set; }

    /// <summary>The player has so much time for a part of the story.</summary>
    public bool IsChallengeActive => CurrentChallenge != null && !timeRanOut && CurrentProgress < MaxProgress;

    private static PlayerAccountService Account => ServiceManager.GetService<PlayerAccountService>();

    private static ConfigWrapper Config => ServiceManager.GetService<ConfigWrapper>();

    private static CmdListService Cutscenes => ServiceManager.GetService<CmdListService>();

    private static TimeSpan Extension => TimeSpan.FromHours(Config.GetGameConstantTemplate().StoryChallengeExtension);

    public void OnAllRegistered()
    {
        storyChallenges = [.. Config.GetAllStoryChallengeTemplates().WhereReadable(static challenge => challenge.CutsceneIds.Count > 0)];
        unlockableCutsceneIds.UnionWith(Config.GetAllCutsceneConfigs()
            .WhereReadable(static cutscene => cutscene.UnlockIds.Count > 0)
            .SelectMany(static cutscene => cutscene.UnlockIds));
        countdown.Ticked += remaining => OnTimerTick?.Invoke(remaining);
        countdown.Ended += OnTimeOver;
        Node.Add(countdown);
    }

    public void OnUnRegister() => countdown.Stop();

    /// <summary>Seconds; 0 where no challenge runs.</summary>
    public int GetRemainingTime()
    {
        var progress = Account.GetStoryChallengeprogress();
        return Find(progress.StoryChallengeId) is { } challenge
            ? (int)Math.Max(0, (StoryChallengeChain.EndOf(challenge, progress, Extension) - Account.Now).TotalSeconds)
            : 0;
    }

    public void StartChallenge(int id)
    {
        if (Find(id) is { } challenge)
        {
            Account.SetStoryChallengeProgress(new(id, Account.Now, DateTime.MinValue, ExtensionBought: false));
            wasLostPopupShown = false;
            GoOn(challenge);
        }
    }

    /// <summary>The lost popup has sold more time.</summary>
    public void ExtensionBought()
    {
        Report(StatAction.StoryChallengeBuyExtension);
        RunCountdown();
    }

    /// <summary>The player gives up a lost challenge.</summary>
    public void GiveUp() => End(static () => { });

    private StoryChallengeTemplate? Find(int id) => storyChallenges.FirstOrDefault(challenge => challenge.Id == id);

    internal void CheckForRunningChallenge()
    {
        if (Find(Account.GetStoryChallengeprogress().StoryChallengeId) is not { } challenge)
        {
            if (!Cutscenes.ListRunning)
            {
                // The game may have been closed before the player had read of it.
                Offer(Account.GetFinishedCutscenes().LastOrDefault(CutsceneAccount.NoCutscene));
            }

            return;
        }

        TrustClock();
        if (!Cutscenes.ListRunning && StoryChallengeChain.IsWon(challenge, Account.GetFinishedCutscenes()))
        {
            Win(challenge);
        }
        else
        {
            GoOn(challenge);
        }
    }

    /// <summary>Mends what a wrong clock has done. Answers whether there was anything.</summary>
    private static bool TrustClock()
    {
        var saved = Account.GetStoryChallengeprogress();
        var trusted = saved with
        {
            ActivationTime = Account.MendMoment("ChallengeStart", saved.ActivationTime),
            LastExtension = Account.MendMoment("ChallengeExtension", saved.LastExtension),
        };
        if (trusted == saved)
        {
            return false;
        }

        Account.SetStoryChallengeProgress(trusted);
        return true;
    }

    private void GoOn(StoryChallengeTemplate challenge)
    {
        CurrentChallenge = challenge;
        MaxProgress = StoryChallengeChain.CountNeeded(challenge, unlockableCutsceneIds);
        OnStoryChallengestarted?.Invoke(challenge);
        Advance();
        RunCountdown();
    }

    internal void CutsceneEnded(int cutscene)
    {
        if (CurrentChallenge is { } challenge)
        {
            Advance();
            if (StoryChallengeChain.IsWon(challenge, Account.GetFinishedCutscenes()))
            {
                Win(challenge);
            }
            else if (timeRanOut)
            {
                OpenLostPopup();
            }
        }
        else
        {
            Offer(cutscene);
        }
    }

    private void Offer(int cutscene)
    {
        if (!Popups.IsOpenOrPending<StoryChallengeStartPopup>() && StoryChallengeChain.FindOffer(
            storyChallenges, cutscene, Account.GetTriedStoryChallenges(), Account.GetFinishedCutscenes()) is { } offer)
        {
            ShowStartChallengePopup(offer.Id);
        }
    }

    private void Advance()
    {
        // An update may have put other cutscenes into it, of which the player has seen none.
        CurrentProgress = Math.Max(0, StoryChallengeChain.CountWatched(CurrentChallenge!, Account.GetFinishedCutscenes()) - 1);
        OnStoryChallengeAdvanced?.Invoke(MaxProgress == 0 ? 1 : (float)CurrentProgress / MaxProgress);
    }

    private void RunCountdown()
    {
        timeRanOut = false;
        countdown.RunUntil(Account.Now.AddSeconds(GetRemainingTime()));
    }

    private void OnTimeOver()
    {
        if (TrustClock() || GetRemainingTime() > 0)
        {
            // It was put right just now, or another savegame has come meanwhile.
            RunCountdown();
            return;
        }

        timeRanOut = Account.IsStoryChallengeInProgress();
        Run(TellOfEnd());
    }

    /// <summary>Unless the player is just buying a cutscene, whose end decides, or leaves for a level. The way back brings it then.</summary>
    private IEnumerator TellOfEnd()
    {
        yield return Wait.While(static () => Popups.IsOpenOrPending<TaskPopup>());
        if (timeRanOut && !LoadingScreenService.CoversGame && !Cutscenes.ListRunning)
        {
            OpenLostPopup();
        }
    }

    /// <summary>Reward and end are saved together, before the player hears of it.</summary>
    private void Win(StoryChallengeTemplate challenge)
    {
        var rewards = ServiceManager.GetService<RewardService>();
        Report(StatAction.StoryChallengeWon);
        End(() => ServiceManager.GetService<CurrencyService>().GiveWrapped(
            () => rewards.PayOutNoPopup(challenge.RewardIdentifier, RewardPopupSource.StoryChallenge)));
        OpenWonPopup(challenge);
    }

    private void End(Action pay)
    {
        if (!Account.IsStoryChallengeInProgress())
        {
            return;
        }

        countdown.Stop();
        timeRanOut = false;
        Account.SaveTogether(() =>
        {
            pay();
            Account.AddTriedStoryChallenge(Account.GetStoryChallengeprogress().StoryChallengeId);
            Account.SetStoryChallengeProgress(Account.GetStandardStoryChallengeProgress());
        });
        CurrentChallenge = null;
        OnStoryChallengeEnded?.Invoke();
    }

    private void Report(StatAction action) =>
        EventPlayerActionDone?.Invoke(new(action, StatTarget.StoryChallenge, Account.GetStoryChallengeprogress().StoryChallengeId), gain: 1);
}
