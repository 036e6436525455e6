namespace Pelorin.Manager;

/// <summary>
/// Who speaks to the player in the clinic without being asked, and in which order: the popup that is asked for first opens first, and
/// some are asked for only where there is no other. Starter packages, reminders and the question for a rating come before all of them,
/// behind the loading screen; seasons, gifts and campaigns wait for a <see cref="QuietMoment"/>.
/// </summary>
public sealed class ClinicVisitService : IService
{
    public void OnAllRegistered()
    {
        Get<LoadingScreenService>().EventLoadingScreenCompletlyHidden += OnArrived;
        Get<CmdListService>().CMDListEnded += OnCutsceneEnded;
    }

    public void OnUnRegister() => Get<LoadingScreenService>().EventLoadingScreenCompletlyHidden -= OnArrived;

    private static void OnArrived()
    {
        Get<ContentProgressService>().CheckForPopups();
        Get<PLNewsService>().ShowNewsAfterStar();
        Get<DailyLoginRewardService>().LoadingScreenFinished();
        Get<MainUIService>().QuestBoard?.CheckIfNewStarHasAppeared();
        Get<StoryChallengeService>().CheckForRunningChallenge();
        Get<FirstPaymentBonusService>().OnArrived();
        Get<HotDealsService>().TryStartHotDeal();
        Get<SideMenuService>().Find<PiggyBankBadge>()?.CheckPiggyBankOpen();
        Get<AnimalTreatmentService>().CheckFinishedLevel();
    }

    /// <summary>After these come letters (<see cref="PLNewsService"/>), and last the parrot (<see cref="FirstPaymentBonusService"/>).</summary>
    private static void OnCutsceneEnded(int cutscene)
    {
        // It may lead into a level, from which the player comes here again, or was only tried out.
        if (!LoadingScreenService.CoversGame && Get<PlayerAccountService>().TaskForTestingPurpose == null)
        {
            Get<StoryChallengeService>().CutsceneEnded(cutscene);
            Get<DailyLoginRewardService>().CutsceneEnded();
            Get<HotDealsService>().TryOpenHotDealAfterCutscene();
            Get<AnimalTreatmentService>().CutsceneFinished(cutscene);
        }

        Get<TutorialService>().CheckForTutorialAfterCutscene(cutscene);
        Get<ContentProgressService>().OnCutsceneEnded(cutscene);
    }

    private static T Get<T>() where T : class => ServiceManager.GetService<T>();
}
