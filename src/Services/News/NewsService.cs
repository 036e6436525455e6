using System.Collections;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;

namespace Vostrel.Services.News;

/// <summary>Asks once a run what the makers of the game have to tell, and shows it as often as the settings say.</summary>
public abstract partial class NewsService : Component, IInitializeableService
{
    /// <summary>In letters. The game stands still while it lays out a text.</summary>
    private const int LongestText = 10_000;

    private List<NewsData> news = [];
    private bool wasShownInThisRun;
    private bool showingFailed;

    public event Action? EventLoadNewsSuccess;

    public event Action<string>? EventLoadNewsFail;

    public bool NewsLoaded => news.Count > 0;

    public bool IsInitialized { get; private set; }

    public string InitializeMessage => "Initializing NewsService";

    public int Priority => (int)GameInitializingPriorities.NormalInitialization;

    protected NewsSettings Settings { get; } = Runtime.Platform.Settings.Read<NewsSettings>("News");

    protected bool IsMainScene => Settings.MainScene.Length == 0 || Runtime.Scenes.Active.Name == Settings.MainScene;

    /// <summary>By the player's calendar.</summary>
    private static DateTime Today => Runtime.Platform.Device.Clock.GetLocalNow().Date;

    // A clock that was set ahead for a while keeps no news away for years.
    private bool WasShownToday => saved.LastTimeOpened.Date == Today;

    private bool IsDue => Settings.Frequency switch
    {
        ShowFrequency.OncePerDay => !WasShownToday,
        ShowFrequency.OncePerSession => !wasShownInThisRun,
        ShowFrequency.EveryMainScene => true,
        _ => false,
    };

    /// <summary>Nobody waits for the reply.</summary>
    public IEnumerator Initialize()
    {
        if (IsDue)
        {
            Run(LoadNews());
        }

        IsInitialized = true;
        yield break;
    }

    public void OnEverythingInitialized()
    {
        if (IsMainScene && !Settings.ManualDisplay)
        {
            TryShowNews();
        }
    }

    /// <returns>Whether there are news at all; they may have been shown before.</returns>
    public bool OpenNewsManually()
    {
        if (NewsLoaded)
        {
            TryShowNews();
        }

        return NewsLoaded;
    }

    protected virtual void TryShowNews()
    {
        showingFailed = !NewsLoaded;
        if (!NewsLoaded)
        {
            return;
        }

        var isDue = IsDue;
        if (!WasShownToday)
        {
            // Written at once, or the same news would come again when the game is killed.
            Change(() => saved.LastTimeOpened = Today);
            ServiceManager.GetService<SerializationService>().SerializeGame();
        }

        if (isDue)
        {
            wasShownInThisRun = true;
            OpenNewsPopups(CreateAllNewsPopupData());
        }
    }

    /// <summary>All at once; the last one lies on top.</summary>
    protected virtual void OpenNewsPopups(List<NewsPopupData> popups) => popups.ForEach(OpenPopupServicePopup);

    protected abstract void OpenPopupServicePopup(NewsPopupData data);

    protected virtual void OpenNewsUrl(NewsPopupData data) => Runtime.Platform.Browser.OpenWebPage(data.Url);

    /// <summary>A game may run for days: what has ended meanwhile is left out.</summary>
    private List<NewsPopupData> CreateAllNewsPopupData() => news
        .FindAll(item => item.End == 0 || item.EndDate > Now)
        .ConvertAll(item => new NewsPopupData
        {
            Header = item.HeaderText,
            Description = item.ContentText[..Math.Min(LongestText, item.ContentText.Length)],
            Sprite = item.Sprite,
            Url = item.Url,
            UrlIdentifier = item.UrlText,
            DelegateOpenNewsUrl = OpenNewsUrl,
        });

    private IEnumerator LoadNews()
    {
        using var reply = Runtime.Platform.Web.Send(WebRequest.Get(FindAddress()));
        yield return reply;
        news = Read(reply);
        if (!NewsLoaded)
        {
            EventLoadNewsFail?.Invoke("load_news_fail");
            yield break;
        }

        EventLoadNewsSuccess?.Invoke();
        LoadPictures();
        if (showingFailed && !Settings.ManualDisplay)
        {
            TryShowNews();
        }
    }

    private string FindAddress()
    {
        var language = ServiceManager.GetService<LanguageService>().CurrentLanguage.GetLanguageCode();
        var digest = MD5.HashData(Encoding.UTF8.GetBytes($"{Settings.Secret}{Settings.GameId}{language}"));
        return $"{OwnServer.Or(Settings.Url)}/vostrel_partner/public/index.php?module=API&controller=GameNews&action=getNews"
            + $"&game={Settings.GameId}&language={language}&hash={Convert.ToHexStringLower(digest)}";
    }

    /// <summary>The reply is a bare list.</summary>
    private static List<NewsData> Read(WebReply reply)
    {
        if (!reply.IsSuccess)
        {
            Log.Warning($"There are no news: {reply.FailureText}");
            return [];
        }

        try
        {
            return JsonText.Read<NewsResponseData>($"{{\"items\":{GZipCompressor.Decompress(reply)}}}")!.News;
        }
        catch (JsonException exception)
        {
            Log.Warning($"The news make no sense: {exception.Message}");
            return [];
        }
    }
}
