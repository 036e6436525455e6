namespace Pelorin.UI.Popups;

/// <param name="Id">Of the treatment.</param>
public sealed record AnimalTreatmentTutorialPopupData(int Id) : IPopupData;

/// <summary>A new patient has come, and this is what it needs.</summary>
public sealed partial class AnimalTreatmentTutorialPopup : PopupBase<AnimalTreatmentTutorialPopupData>, IUniquePopup
{
    protected override void OnBeforeOpen()
    {
        ShowTexts();
        patient.Show(PatientArt.FindSad(Data.Id));
    }

    protected override void OnBeforeClose() => ServiceManager.GetService<PlayerAccountService>().SetIntroducedPatient(Data.Id);

    private void OpenStartPopup()
    {
        ServiceManager.GetService<AnimalTreatmentService>().OpenStartPopup();
        Close();
    }
}
