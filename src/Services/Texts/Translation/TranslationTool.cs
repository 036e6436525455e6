/*
 * Uploads entries and then puts them into the loaded sheet, so that the game shows them without a
 * restart. LocalizationService calls ReportMissing when a lookup finds nothing, and Edit for
 * changed texts; both end in Send, which runs as a coroutine on that service.
 */
using System.Collections;

namespace Vostrel.Services.Translation;

/// <summary>The way back to the translators: keys that the game has no text for, and texts that were changed in it.</summary>
internal sealed class TranslationTool(LocalizationService texts, TranslationSettings settings)
{
    private const int PlaceholderLanguage = 51;

    /// <summary>The tool takes a while to learn a key.</summary>
    private static readonly Wait UntilLearned = Wait.RealSeconds(2);

    private readonly HashSet<string> reported = [];

    /// <summary>Each key once, however often it is asked for.</summary>
    public void ReportMissing(string key)
    {
        // Noted before anything is sent, so a failed upload isn't tried again with this object.
        if (!reported.Add(key))
        {
            return;
        }

        ServiceLogger.Log(texts, $"There is no text \"{key}\".", ServiceLogger.LogTypes.Warning);
        if (settings.AllowCreatingMissingEntries && !texts.OfflineMode)
        {
            var placeholder = new TranslationImportEntry
            {
                Key = key,
                LanguageId = PlaceholderLanguage,
                Translation = $"<{key}> translation missing!",
                DoNotTranslate = true,
            };
            // Once sent, the placeholder is in the sheet too: later lookups find "<key>
            // translation missing!" and no longer come here.
            texts.Run(Send($"{settings.ToolUrl}/api/project/translation/importkeys", [placeholder], UntilLearned));
        }
    }

    /// <summary>
    /// The entries are copied at the call, so the caller may change its collection while the upload
    /// runs.
    /// </summary>
    public void Edit(IReadOnlyCollection<TranslationImportEntry> entries) =>
        texts.Run(Send($"{settings.Url}/api/project/translation/import", [.. entries], pause: null));

    private IEnumerator Send(string address, TranslationImportEntry[] entries, Wait? pause)
    {
        var request = WebRequest.PostForm(address, ("importList", JsonText.Write(entries)));
        request.Headers["apiKey"] = settings.ApiKey;
        using var reply = Runtime.Current.Platform.Web.Send(request);
        yield return reply;
        // With status 0 the sheet stays as it was, and edited texts don't appear in the game.
        if (reply.Status == 0)
        {
            ServiceLogger.Log(texts, $"Could not upload translations: {reply.FailureText}", ServiceLogger.LogTypes.Error);
            yield break;
        }

        // Only new keys wait here; Edit passes null and its texts are taken over at once.
        if (pause is not null)
        {
            yield return pause;
        }

        foreach (var entry in entries)
        {
            texts.AddTranslation(entry.Key, entry.Translation);
        }
    }
}
