/*
 * Finds a sheet of texts in up to three steps: the project with its languages, the newest fitting
 * version, then the sheet from cache or server. OnRegister must have set cache and languageCode
 * before. LanguageService usually starts the first step through GetValidLanguages, because it
 * needs the languages to settle its own; Initialize then reads the settled language, so
 * LanguageService has to be initialized by then. A step that fails leaves CurrentTranslationSheet
 * null, which sends Initialize to UseOfflineLocas.
 */
using System.Collections;

namespace Vostrel.Services.Translation;

/// <summary>Where the texts come from: the server, what it sent earlier, or the game itself.</summary>
public sealed partial class LocalizationService
{
    private const string DefaultLanguage = "en";

    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(5);

    private readonly TranslationSettings settings = Runtime.Platform.Settings.Read<TranslationSettings>("Translation");
    private TranslationCache cache = null!;

    /// <summary>The server can't be had; it is not asked again before the next start.</summary>
    public bool OfflineMode { get; private set; }

    public bool IsInitialized { get; private set; }

    public string InitializeMessage { get; private set; } = "Checking translation...";

    public int Priority => (int)GameInitializingPriorities.LocalizationService;

    /// <summary>
    /// Each read builds a new object that reads the downloaded sheets again, which is why
    /// UseOfflineLocas keeps one in a variable.
    /// </summary>
    private OwnTexts OwnTexts => new(cache, Runtime.Platform.Assets);

    private string Project => $"{settings.Url}/api/project/{settings.ApiKey}";

    public IEnumerator Initialize()
    {
        // Whatever goes wrong on the way to the server, there are the texts that came with the game.
        if (CurrentProjectMeta is null)
        {
            yield return Run(LoadProject());
        }

        if (CurrentProjectMeta is not null)
        {
            yield return Run(LoadNewestTexts());
        }

        if (CurrentTranslationSheet is null)
        {
            UseOfflineLocas();
        }

        IsInitialized = true;
        EventLocalizationInitialized?.Invoke();
    }

    public void GetValidLanguages(Action<IEnumerable<DeviceLanguage>> onCompletion) => Run(AnswerLanguages(onCompletion));

    private IEnumerator AnswerLanguages(Action<IEnumerable<DeviceLanguage>> onCompletion)
    {
        if (CurrentProjectMeta is null)
        {
            yield return LoadProject();
        }

        // One code can stand for several device languages: "zh" gives each one whose code is ZH.
        onCompletion((CurrentProjectMeta?.Languages ?? []).SelectMany(language => language.DeviceLanguages));
    }

    private IEnumerator LoadProject()
    {
        if (settings.Url.Length > 0 && settings.ApiKey.Length > 0)
        {
            using var reply = ContentRequest.Get(Project, Patience);
            yield return reply;
            // A project without languages counts as no answer, so the offline list below takes its
            // place.
            CurrentProjectMeta = ContentRequest.Read<ProjectMeta>(reply) is { Languages.Length: > 0 } project ? project : null;
        }

        if (CurrentProjectMeta is null)
        {
            OfflineMode = true;
            CurrentProjectMeta = OwnTexts.LanguagesFor(languageCode);
        }
    }

    /// <summary>
    /// Throws while LanguageService isn't initialized. SetLanguage turns to "en" if the project
    /// lacks the wanted code. CurrentLanguage is set here as well, because SetLanguage is skipped
    /// when the code hasn't changed.
    /// </summary>
    private void FollowLanguageService()
    {
        var wanted = ServiceManager.GetService<LanguageService>().CurrentLanguage.GetLanguageCode().ToLowerInvariant();
        if (wanted != languageCode)
        {
            SetLanguage(wanted);
        }

        CurrentLanguage = CurrentProjectMeta!.Find(languageCode) ?? CurrentProjectMeta.Find(DefaultLanguage);
    }

    /// <summary>Leaves the texts unset where they can't be had.</summary>
    private IEnumerator LoadNewestTexts()
    {
        // Comes before the offline check, since UseOfflineLocas picks its sheet by the
        // languageCode set here.
        FollowLanguageService();
        if (OfflineMode)
        {
            yield break;
        }

        using var list = ContentRequest.Get($"{Project}/versions", Patience);
        yield return list;
        var highest = VersionWeight.LastOf(VersionWeight.ReleaseOf(Runtime.Platform.Program.Version));
        // Takes the greatest weight above 0 that doesn't exceed the bound made from the program's
        // version: of 0, 3, 5 and 9 with a bound of 5, it is 5. An unreadable list counts as
        // empty.
        var newest = (ContentRequest.Read<VersionMeta?[]>(list) ?? []).OfType<VersionMeta>()
            .Where(meta => meta.Weight > 0 && meta.Weight <= highest)
            .MaxBy(meta => meta.Weight);
        if (newest is null)
        {
            yield break;
        }

        var key = Project + languageCode;
        // The cached sheet serves only if its date is exactly the server's; with either date
        // missing, the texts are downloaded again.
        if (cache.TryGetCachedEntity(key, out var known) && known.LastChange is { Length: > 0 } date
            && date == newest.LastTranslationModification?.Date)
        {
            CurrentTranslationSheet = known;
            yield break;
        }

        InitializeMessage = "Downloading translation...";
        using var reply = ContentRequest.Get(
            $"{settings.Url}/api/project/get/{settings.ApiKey}/{newest.Version}/{languageCode}{newest.LastTranslationModification?.Stamp}", Patience);
        yield return reply;
        if (ContentRequest.Read<TranslationSheet>(reply) is { HasTexts: true } sheet)
        {
            // Must be set before caching, because OwnTexts later finds downloaded sheets by this
            // code.
            sheet.LanguageCode = languageCode;
            cache.AddToCache(key, sheet);
            CurrentTranslationSheet = sheet;
        }
    }

    /// <summary>
    /// Replaces even a project that the server sent, so that only languages with texts at hand are
    /// listed. Choose throws if there is no sheet at all.
    /// </summary>
    private void UseOfflineLocas()
    {
        OfflineMode = true;
        var texts = OwnTexts;
        CurrentProjectMeta = texts.LanguagesFor(languageCode);
        CurrentLanguage = new Language { Code = languageCode };
        CurrentTranslationSheet = texts.Choose(languageCode);
    }
}
