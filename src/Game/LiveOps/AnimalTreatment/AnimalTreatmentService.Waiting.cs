namespace Pelorin.AnimalTreatment;

/// <summary>
/// What comes by itself: the first patient, the next one, and the end of a treatment. Nothing of it happens while the player
/// is in a level or on the way.
/// </summary>
public sealed partial class AnimalTreatmentService : IUpdating
{
    private long lastSecond;
    private DateTime? patientLeaves;
    private DateTime? firstPatientComes;
    private DateTime? nextPatientComes;
    private Action? afterCutscene;

    /// <summary>The player is in the clinic, and the sheet has patients for it.</summary>
    private bool IsWithPatients => hasPatients && PelorinSceneService.IsInClinic;

    /// <summary>What opens now would come over the cutscene that the player is about to buy.</summary>
    private static bool IsChoosingTask => Popups.IsOpenOrPending<TaskPopup>();

    /// <summary>The dates are kept, so that a countdown costs nothing.</summary>
    public void Update()
    {
        if (!IsWithPatients || LoadingScreenService.CoversGame || Now is var now && now.Ticks / TimeSpan.TicksPerSecond == lastSecond)
        {
            return;
        }

        lastSecond = now.Ticks / TimeSpan.TicksPerSecond;
        if (patientLeaves is { } end)
        {
            OnTimerTick?.Invoke(end - now);
            if (end < now && !IsChoosingTask)
            {
                EndIfOver();
            }
        }

        if (firstPatientComes is { } first)
        {
            OnUnlockWaitTimeTick?.Invoke(first - now);

            // Whoever goes on to play, or is led into a level by a cutscene, would never see the introduction.
            if (first <= now && !Popups.IsOpenOrPending<StartPopup>() && !IsChoosingTask && !CmdListService.CutsceneIsRunning)
            {
                UnlockTimeFinished();
            }
        }

        if (nextPatientComes is { } next)
        {
            OnTimerTickCooldown?.Invoke(RemainingCooldown);
            if (next <= now && !Popups.HasOpenOrPendingPopups())
            {
                WelcomeNextPatient();
            }
        }
    }

    /// <summary>Opens what had to wait.</summary>
    public void CutsceneFinished(int cutsceneId)
    {
        var open = afterCutscene;
        afterCutscene = null;
        open?.Invoke();
    }

    private void EndIfOver()
    {
        // The clock may have been put right just now.
        TrustClock();
        Plan();
        if (patientLeaves < Now)
        {
            patientLeaves = null;
            ShowAfterCutscene(OpenLostPopup);
        }
    }

    private void ShowAfterCutscene(Action open)
    {
        if (CmdListService.CutsceneIsRunning)
        {
            afterCutscene = open;
        }
        else
        {
            open();
        }
    }

    /// <summary>Mends what a wrong clock has done.</summary>
    private static void TrustClock() => Account.SaveTogether(() =>
    {
        var progress = Account.GetAnimalTreatmentProgress();
        var trusted = progress with
        {
            ActivationTime = Account.MendMoment("PatientCame", progress.ActivationTime),
            LastExtension = Account.MendMoment("PatientStaysLonger", progress.LastExtension),
        };
        if (trusted != progress)
        {
            Account.SetAnimalTreatmentProgress(trusted);
        }

        var lastCame = Account.GetLastStartedAnimalTreatment();
        if (Account.MendMoment("LastPatientCame", lastCame) is var came && came != lastCame)
        {
            Account.SetLastStartedAnimalTreatment(came);
        }

        var announced = Account.GetAnimalTreatmentUnlockTime();
        if (Account.MendMoment("FirstPatientAnnounced", announced) is var heard && heard != announced)
        {
            Account.SetAnimalTreatmentUnlockTime(heard);
        }
    });

    /// <summary>Finds out anew what there is to wait for.</summary>
    private void Plan()
    {
        patientLeaves = Current is { IsWon: false } treatment ? treatment.GetEnd(ExtensionDays) : null;
        firstPatientComes = IsUnlockedButOnlyTeaser() ? Now + GetRemainingUnlockWaitTime() : null;
        nextPatientComes = IsUnlocked() && animalTreatments.ContainsKey(FindNextPatient())
            ? Account.GetLastStartedAnimalTreatment().AddDays(GetCooldown())
            : null;
    }
}
