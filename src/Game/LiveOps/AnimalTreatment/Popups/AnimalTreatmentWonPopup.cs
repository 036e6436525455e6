namespace Pelorin.UI.Popups;

/// <param name="Id">Of the treatment.</param>
/// <param name="Rewards">What the last step brings.</param>
public sealed record AnimalTreatmentWonPopupData(int Id, IReadOnlyList<Reward> Rewards) : IPopupData;

/// <summary>The patient is well, and goes home when the player has read of it. Then its picture is in the album.</summary>
public sealed partial class AnimalTreatmentWonPopup : PopupBase<AnimalTreatmentWonPopupData>, IUniquePopup
{
    private static AnimalTreatmentService Treatments => ServiceManager.GetService<AnimalTreatmentService>();

    protected override void OnBeforeOpen()
    {
        ShowTexts();
        patient.Show(PatientArt.FindFull(Data.Id));
        rewardParent.Card.DestroyChildren();
        foreach (var reward in Data.Rewards)
        {
            new RewardPopupItem(rewardParent.Card, width: 190).Setup(reward);
        }
    }

    protected override void OnAfterOpen() => confetti.Throw(70);

    /// <summary>The support may have brought a savegame meanwhile in which the patient is still ill.</summary>
    protected override void OnBeforeClose()
    {
        var id = Data.Id;
        if (Treatments.SendHomeWell() is { Count: > 0 } paid)
        {
            ServiceManager.GetService<RewardService>().PayOutNoRewards(
                paid, RewardPopupSource.AnimalTreatment, () => Treatments.OpenAlbumPopup(id));
        }
    }
}
