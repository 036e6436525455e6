/*
 * Keeps a side menu badge in step with the treatments. Events about a start, an end or progress
 * run Show, which works out the whole state anew, while the two ticks only renew the time. Clicked
 * tests the same conditions in the same order as Show, so a click opens the popup that fits the
 * picture: treatment, teaser or album.
 */
namespace Assets.Scripts.UI;

/// <summary>The patient itself, also while the first one is on its way, and the album while there is nobody to treat.</summary>
public sealed class AnimalTreatmentBadge : SideMenuBadge
{
    private const float Full = 100;

    public AnimalTreatmentBadge()
        : base("teal")
    {
        Treatments.OnAnimalTreatmentStart += OnStart;
        Treatments.OnAnimalTreatmentEnd += Show;
        Treatments.OnProgressChanged += Show;
        Treatments.OnTimerTick += ShowTime;
        Treatments.OnUnlockWaitTimeTick += ShowTime;
        Show();
    }

    private static AnimalTreatmentService Treatments => ServiceManager.GetService<AnimalTreatmentService>();

    private static PlayerAccountService Account => ServiceManager.GetService<PlayerAccountService>();

    protected internal override void StopListening()
    {
        // Mirrors the constructor line by line. A handler left out here would keep the badge
        // referenced by the service and still called.
        Treatments.OnAnimalTreatmentStart -= OnStart;
        Treatments.OnAnimalTreatmentEnd -= Show;
        Treatments.OnProgressChanged -= Show;
        Treatments.OnTimerTick -= ShowTime;
        Treatments.OnUnlockWaitTimeTick -= ShowTime;
    }

    protected override void Clicked()
    {
        if (Treatments.IsTreating)
        {
            Treatments.OpenStartPopup();
        }
        else if (Treatments.IsUnlockedButOnlyTeaser())
        {
            Treatments.OpenTeaserPopup();
        }
        else
        {
            Treatments.OpenAlbumPopup(-1);
        }
    }

    /// <summary>
    /// The start event hands over the patient, which Show has no use for. A named method, unlike a
    /// fresh lambda, can be taken off again in StopListening.
    /// </summary>
    private void OnStart(AnimalTreatmentTemplate patient) => Show();

    private void Show()
    {
        var isExpected = Treatments.IsUnlockedButOnlyTeaser();
        // Both conditions need the unlock level to be won, so the badge stays hidden until then.
        IsShown = isExpected || Treatments.IsUnlocked();
        Progress = null;
        HasGift = Treatments.IsTreating;
        HasPlate = !isExpected && !Treatments.IsTreating;
        if (Treatments.IsTreating)
        {
            var progress = Treatments.GetProgressCurrentStep();
            Picture.Sprite = PatientArt.FindRound(Account.GetAnimalTreatmentProgress().AnimalTreatmentId);
            // The service counts to 100 and the badge to 1, so 45 becomes 0.45. At 0 there is no
            // bar at all.
            Progress = progress > 0 ? progress / Full : null;
            ShowTime(TimeSpan.FromSeconds(Treatments.GetRemainingTime()));
        }
        else if (isExpected)
        {
            Picture.Sprite = PatientArt.FindRound(AnimalTreatmentService.FirstPatient);
            ShowTime(Treatments.GetRemainingUnlockWaitTime());
        }
        else
        {
            Picture.Sprite = Art.Find("patients/album");
            // Clears the countdown that an earlier state may have left.
            Text = "";
        }
    }
}
