namespace Pelorin.AnimalTreatment;

/// <summary>
/// Every few weeks an animal needs help. It gets well in three steps, each with a few levels, or has to leave when its time
/// is over. What a clinic with a patient looks like follows from the saved record; this service makes things begin and end.
/// </summary>
public sealed partial class AnimalTreatmentService : Component, IService, IStatNotifier
{
    private readonly Dictionary<int, AnimalTreatmentTemplate> animalTreatments = [];
    private int maxLength;

    /// <summary>Without a first patient there is none.</summary>
    private bool hasPatients;

    /// <summary>Once a second while somebody is treated, with the time that is left.</summary>
    public event Action<TimeSpan>? OnTimerTick;

    /// <summary>A patient is there: a new one, or again after the start of the game.</summary>
    public event Action<AnimalTreatmentTemplate>? OnAnimalTreatmentStart;

    /// <summary>The patient has gone.</summary>
    public event Action? OnAnimalTreatmentEnd;

    /// <summary>A present was collected.</summary>
    public event Action? OnProgressChanged;

    /// <summary>Once a second, with the time until the next patient comes.</summary>
    public event Action<TimeSpan>? OnTimerTickCooldown;

    /// <summary>Once a second, with the time until the first patient comes.</summary>
    public event Action<TimeSpan>? OnUnlockWaitTimeTick;

    public event PlayerStatArgs? EventPlayerActionDone;

    private static PlayerAccountService Account => ServiceManager.GetService<PlayerAccountService>();

    private static RewardService Rewards => ServiceManager.GetService<RewardService>();

    private static GameConstantTemplate Constants => ServiceManager.GetService<ConfigWrapper>().GetGameConstantTemplate();

    private static DateTime Now => ServiceManager.GetService<TimeService>().UtcNow;

    private static int ExtensionDays => Constants.AnimalTreatmentExtension;

    /// <summary>The animal that is treated now. One without a row waits until that is back.</summary>
    private Treatment? Current =>
        Account.GetAnimalTreatmentProgress() is var progress && animalTreatments.TryGetValue(progress.AnimalTreatmentId, out var row)
            ? new(row, progress)
            : null;

    public void OnAllRegistered()
    {
        Account.OnPlayerAccountInit += SetupConfig;
        SetupConfig();
    }

    public void OnUnRegister() => Account.OnPlayerAccountInit -= SetupConfig;

    public void OnBeforeSceneChanged() => afterCutscene = null;

    private void SetupConfig()
    {
        animalTreatments.Clear();
        var rows = ServiceManager.GetService<ConfigWrapper>().GetAllAnimalTreatmentTemplates();
        foreach (var row in rows)
        {
            PatientArt.Explain(row);
        }

        foreach (var row in rows.WhereReadable(row => row.CanBeTreated))
        {
            animalTreatments[row.Id] = row;
        }

        hasPatients = rows.Any(row => row.Id == FirstPatient);
        if (!hasPatients)
        {
            Log.Error("No animals are treated: the first one is missing.");
        }

        maxLength = GetCooldown() - ExtensionDays;
        Plan();
    }

    /// <summary>The player has come to the clinic and sees it.</summary>
    public void CheckFinishedLevel()
    {
        if (!IsWithPatients)
        {
            return;
        }

        TrustClock();
        Plan();
        if (Account.IsAnimalTreatmentInProgress())
        {
            ReturnToPatient();
        }
        else if (IsUnlockedButOnlyTeaser())
        {
            AnnounceFirstPatient();
        }
        else if (nextPatientComes <= Now)
        {
            WelcomeNextPatient();
        }
    }

    private void ReturnToPatient()
    {
        if (Current is not { } treatment)
        {
            return;
        }

        if (treatment.IsWon)
        {
            ShowAfterCutscene(OpenWonPopup);
            return;
        }

        OnAnimalTreatmentStart?.Invoke(treatment.Row);
        if (Account.GetIntroducedPatient() != treatment.Row.Id && treatment.Progress.FinishedLevelIds.Count == 0 && GetRemainingTime() > 0
            && !Popups.IsOpenOrPending<AnimalTreatmentTutorialPopup>())
        {
            // The game was closed before the player had read of it.
            ShowAfterCutscene(OpenTutorialpopup);
            return;
        }

        var comesFromLevel = ServiceManager.GetService<PelorinSceneService>().LastScene == SceneNames.Minigame
            && Account.GetSpecialLevelData().Type == SpecialLevelType.AnimalTreatment;
        if (comesFromLevel && GetRemainingTime() > 0)
        {
            OpenStartPopup();
        }
    }
}
