namespace Pelorin.AnimalTreatment;

/// <summary>Patients come and go. Whatever belongs together is saved together, and goods are there before anything shows them.</summary>
public sealed partial class AnimalTreatmentService
{
    internal const int FirstPatient = 1;

    /// <summary>Begins a treatment, or goes on with the one that runs.</summary>
    /// <returns>False while somebody else is treated.</returns>
    public bool StartAnimalTreatment(int id, bool save)
    {
        if (!animalTreatments.TryGetValue(id, out var row) || save && Account.IsAnimalTreatmentInProgress())
        {
            return false;
        }

        maxLength = GetCooldown() - ExtensionDays;
        if (save)
        {
            Account.SaveTogether(() =>
            {
                Account.SetAnimalTreatmentProgress(Account.GetStandardAnimalTreatmentProgress() with { AnimalTreatmentId = id, ActivationTime = Now });
                Account.SetLastStartedAnimalTreatment(Now);
            });
        }

        Plan();
        OnAnimalTreatmentStart?.Invoke(row);
        return true;
    }

    /// <summary>The patient goes. Whoever would be next already waits until the player comes again.</summary>
    public void ChallengeIsDone()
    {
        Account.SetAnimalTreatmentProgress(Account.GetStandardAnimalTreatmentProgress());
        Plan();
        if (nextPatientComes <= Now)
        {
            nextPatientComes = null;
        }

        OnAnimalTreatmentEnd?.Invoke();
    }

    /// <summary>The patient is well. All that was earned and not yet taken is paid.</summary>
    /// <returns>What was paid; nothing to those who ask again.</returns>
    public IReadOnlyList<Reward> SendHomeWell() => ChallengeIsFinished() ? SendHome(isWell: true) : [];

    /// <summary>There was not enough time. What was earned until then is paid all the same.</summary>
    /// <returns>What was paid; nothing to those who ask again.</returns>
    public IReadOnlyList<Reward> SendHomeIll() => Account.IsAnimalTreatmentInProgress() ? SendHome(isWell: false) : [];

    /// <summary>The treatment goes on.</summary>
    public void ExtensionBought() => Plan();

    /// <summary>The player doesn't want to wait for the first patient.</summary>
    public void SkipWasBought()
    {
        EventPlayerActionDone?.Invoke(new(StatAction.SkipBought, StatTarget.AnimalTreatment, 0), gain: 1);
        UnlockTimeFinished();
    }

    /// <summary>The album has a picture that was lost.</summary>
    public void StickerBought(int id) =>
        EventPlayerActionDone?.Invoke(new(StatAction.AnimalTreatmentBuyPhoto, StatTarget.AnimalTreatment, id), gain: 1);

    /// <summary>Pays for a step that was won, once.</summary>
    public void GrantReward(string rewardIdentifier)
    {
        var steps = GetSteps();
        if (steps.Find(step => step.RewardIdentifier == rewardIdentifier) is { } won
            && IsStepFinished(won.StepId, false) && !IsStepFinished(won.StepId, true))
        {
            Rewards.PayOut(rewardIdentifier, RewardPopupSource.AnimalTreatment, OpenStartPopup);
            OnProgressChanged?.Invoke();
        }
    }

    private static int FindNextPatient() =>
        Account.GetAnimalTreatmentStickerProgress().Select(sticker => sticker.AnimalTreatmentId).DefaultIfEmpty(FirstPatient).Max() + 1;

    private List<Reward> SendHome(bool isWell)
    {
        var rewards = GetUncollectedRewards();
        Account.SaveTogether(() =>
        {
            Rewards.PayOutNoPopup(rewards, RewardPopupSource.AnimalTreatment);
            var id = Account.GetAnimalTreatmentProgress().AnimalTreatmentId;
            Account.SetAnimalTreatmentStickerProgress([.. Account.GetAnimalTreatmentStickerProgress(), new(id, isWell)]);
            ChallengeIsDone();
        });
        return rewards;
    }

    /// <summary>After a cutscene, since that may lead into a level, where nobody would see the introduction.</summary>
    private void WelcomeNextPatient()
    {
        if (!CmdListService.CutsceneIsRunning && StartAnimalTreatment(FindNextPatient(), save: true))
        {
            OpenTutorialpopup();
        }
    }

    /// <summary>The wait begins when the player hears of it.</summary>
    private void AnnounceFirstPatient()
    {
        if (!Account.IsWaitingForFirstPatient())
        {
            Account.SetAnimalTreatmentUnlockTime(Now);
            Plan();
        }

        if (Account.GetIntroducedPatient() < 0 && firstPatientComes > Now && !Popups.IsOpenOrPending<AnimalTreatmentTeaserPopup>())
        {
            ShowAfterCutscene(OpenTeaserPopup);
        }
    }

    private void UnlockTimeFinished()
    {
        Popups.Get<AnimalTreatmentTeaserPopup>()?.ForceClose();
        var hasStarted = false;
        Account.SaveTogether(() =>
        {
            Account.SetAnimalTreatmentUnlocked(true);
            hasStarted = StartAnimalTreatment(FirstPatient, save: true);
        });
        if (hasStarted)
        {
            OpenTutorialpopup();
        }
    }
}
