namespace Vostrel.Services.UserAccountDeletion;

/// <summary>
/// The law wants players to understand what they lose, so these texts are in the language of their system, whatever the game
/// speaks. They lie in account-deletion.json.
/// </summary>
internal sealed class DeletionRequirementLanguageHelper(string table, DeviceLanguage language)
{
    private const string Fallback = "en";

    private LanguageEntry? currentLanguageEntry;

    public LanguageEntry CurrentLanguageEntry => currentLanguageEntry ??= Choose(JsonText.Read<List<LanguageEntry>>(table) ?? []);

    public static string GetLanguageCode(DeviceLanguage language) => language switch
    {
        DeviceLanguage.Bulgarian => "bg",
        DeviceLanguage.Danish => "da",
        DeviceLanguage.German => "de",
        DeviceLanguage.Spanish => "es",
        DeviceLanguage.French => "fr",
        DeviceLanguage.SerboCroatian => "hr",
        DeviceLanguage.Hungarian => "hu",
        DeviceLanguage.Italian => "it",
        DeviceLanguage.Dutch => "nl",
        DeviceLanguage.Romanian => "ro",
        _ => Fallback,
    };

    private LanguageEntry Choose(List<LanguageEntry> known) =>
        known.Find(entry => entry.Langcode == GetLanguageCode(language)) ?? known.Find(entry => entry.Langcode == Fallback) ?? new();
}
