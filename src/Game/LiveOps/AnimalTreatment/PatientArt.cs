/*
 * Builds the keys under which a patient's pictures are found, from the number of the treatment and
 * a suffix for the look. Explain maps each key to a picture path made from the animal's name,
 * which the service does for its rows when it sets up the config; the Find methods then ask for
 * the same keys.
 */
namespace Pelorin.AnimalTreatment;

/// <summary>The pictures of the patients, by the numbers of their treatments.</summary>
public static class PatientArt
{
    private const string Atlas = "Assets/Art/AnimalTreatmentAnimals/AnimalTreatmentAnimalsSpriteAtlas.spriteatlas";

    /// <summary>
    /// Each suffix must equal the one that its Find method passes, or the key looked up was never
    /// mapped.
    /// </summary>
    private static readonly (string Suffix, string Folder)[] Looks =
        [("Sad", "ill"), ("Full", "well"), ("Round", "round"), ("Portrait", "portrait"), ("Portrait_Silhouette", "silhouette")];

    public static Sprite? FindSad(int id) => Find(id, "Sad");

    public static Sprite? FindFull(int id) => Find(id, "Full");

    public static Sprite? FindRound(int id) => Find(id, "Round");

    public static Sprite? FindPortrait(int id) => Find(id, "Portrait");

    public static Sprite? FindSilhouette(int id) => Find(id, "Portrait_Silhouette");

    /// <summary>Says which animal belongs to a number.</summary>
    internal static void Explain(AnimalTreatmentTemplate treatment)
    {
        foreach (var (suffix, folder) in Looks)
        {
            // Treatment 3 with the name Fox maps the key ending in [3_Sad] to patients/ill/Fox.
            Runtime.Current.Platform.Assets.Map($"{Atlas}[{treatment.Id}_{suffix}]", $"patients/{folder}/{treatment.Name}");
        }
    }

    private static Sprite? Find(int id, string suffix) => Art.Find($"{Atlas}[{id}_{suffix}]");
}
