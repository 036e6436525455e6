using System.Text.Json;

namespace Vostrel.Services.Translation;

/// <summary>The texts that can be had without a server: those downloaded earlier, and those that came with the game.</summary>
internal sealed class OwnTexts(TranslationCache cache, AssetLibrary assets)
{
    private const string Folder = "Loca";
    private const string LastResort = "en";

    private readonly List<TranslationSheet> downloaded = cache.ReadAll();
    private readonly string[] shipped = [.. assets.NamesIn<string>(Folder).Select(name => name[(name.LastIndexOf('/') + 1)..])];

    /// <summary>Those downloaded count only for a player who has used one of them.</summary>
    public ProjectMeta LanguagesFor(string code) => new()
    {
        Languages = [.. (HasDownloaded(code) ? downloaded.Select(sheet => sheet.LanguageCode).Concat(shipped) : shipped)
            .Where(known => known.Length > 0).Distinct().Select(known => new Language { Code = known })],
    };

    /// <summary>
    /// In that language, or else in the one that the player is most likely to understand. What the sheet lacks, since it is older
    /// than the game or not yet translated, comes from those of the game.
    /// </summary>
    public TranslationSheet Choose(string code)
    {
        var inLanguage = ReadShipped(code);
        var english = code == LastResort ? inLanguage : ReadShipped(LastResort);
        var chosen = downloaded.Find(sheet => sheet.LanguageCode == code)
            ?? inLanguage
            ?? downloaded.FirstOrDefault()
            ?? english
            ?? shipped.Select(ReadShipped).OfType<TranslationSheet>().FirstOrDefault()
            ?? throw new InvalidOperationException("The game has no texts, neither downloaded nor its own.");
        chosen.Complete(inLanguage);
        chosen.Complete(english);
        return chosen;
    }

    private bool HasDownloaded(string code) => downloaded.Exists(sheet => sheet.LanguageCode == code);

    private TranslationSheet? ReadShipped(string code)
    {
        try
        {
            return assets.Get<string>(Folder, code) is { } text && JsonText.Read<TranslationSheet>(text) is { HasTexts: true } sheet ? sheet : null;
        }
        catch (JsonException exception)
        {
            Log.Error($"The texts \"{code}\" can't be read: {exception.Message}");
            return null;
        }
    }
}
