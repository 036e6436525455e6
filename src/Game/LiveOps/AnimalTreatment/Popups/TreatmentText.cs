namespace Pelorin.AnimalTreatment;

/// <summary>The texts of the treatments.</summary>
internal static class TreatmentText
{
    public static string Get(string name) => LocaUtilities.GetTranslation("popup_animaltreatment_" + name);

    public static string Get(string name, object value) => LocaUtilities.GetTranslationFormated("popup_animaltreatment_" + name, value);

    /// <summary>What a step of a treatment is called.</summary>
    public static string NameStep(int animalTreatmentId, int stepId) => Get($"start_stepbutton_{animalTreatmentId}_{stepId}");
}
