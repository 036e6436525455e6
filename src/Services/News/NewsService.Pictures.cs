/*
 * Loads the pictures of the news and remembers in the save which file belongs to which address and
 * until when. LoadPictures starts a LoadSprite for items with an address; it is called when the
 * news arrive, and when the save has been read and news are already there. A picture that had to
 * be fetched is stored by Keep, and Serialize sweeps out the expired ones before it writes.
 */
using System.Collections;

namespace Vostrel.Services.News;

/// <summary>Fetches pictures once, and keeps them until their news have ended.</summary>
public abstract partial class NewsService : IGameSerializer
{
    /// <summary>For pictures of news without an end.</summary>
    private static readonly TimeSpan LongestStay = TimeSpan.FromDays(30);

    /// <summary>
    /// Holds items from the start of their loading, not from its end, so a second LoadPictures
    /// starts nothing twice; a failed one is taken out and may be tried again.
    /// </summary>
    private readonly HashSet<NewsData> fetched = [];
    private NewsServiceSaveData saved = new();

    public event Action<NewsData>? EventLoadSpriteSuccess;

    public event Action<string>? EventLoadSpriteFail;

    public event Action? EventAllSpritesLoadedSuccess;

    public bool Serialized { get; set; }

    public bool DeSerialized { get; set; }

    private static DateTime Now => Runtime.Platform.Device.Clock.GetUtcNow().UtcDateTime;

    public string Serialize()
    {
        RemoveObsoleteData();
        return JsonText.Write(saved);
    }

    public void Deserialize(string text) => saved = JsonText.Read<NewsServiceSaveData>(text) ?? new();

    public void OnAllDeserialized()
    {
        if (NewsLoaded)
        {
            LoadPictures();
        }
    }

    private void Change(Action change)
    {
        change();
        Serialized = false;
    }

    private void LoadPictures()
    {
        foreach (var item in news.Where(item => item.ImagePath.Length > 0))
        {
            if (fetched.Add(item))
            {
                Run(LoadSprite(item));
            }
        }

        TellWhenAllAreThere();
    }

    private IEnumerator LoadSprite(NewsData item)
    {
        // Without a match Find returns an empty pair, whose Value is null, and then no stored file
        // is looked for.
        var name = saved.NewsImageHashes.Find(known => known.Key == item.ImagePath).Value;
        using var picture = Runtime.Platform.Web.FetchPicture(item.ImagePath, name == null ? null : NewsPictures.Read(name));
        yield return picture;
        if (picture.Texture is { } texture)
        {
            item.Sprite = Sprite.Whole(texture);
            if (picture.WasFetched)
            {
                Keep(item, picture.File);
            }

            EventLoadSpriteSuccess?.Invoke(item);
        }
        else
        {
            fetched.Remove(item);
            Log.Warning($"The picture of \"{item.HeaderText}\" is missing: {picture.FailureText}");
            EventLoadSpriteFail?.Invoke("load_sprite_fail");
        }

        TellWhenAllAreThere();
    }

    private void Keep(NewsData item, byte[] picture)
    {
        var name = NewsPictures.NameOf(item.ImagePath);
        NewsPictures.Write(name, picture);
        Change(() =>
        {
            saved.NewsImageHashes.RemoveAll(known => known.Key == item.ImagePath);
            saved.NewsImageHashes.Add(new(item.ImagePath, name));
            saved.NewsImageExpirationDate.Add(new(item.End == 0 ? Now + LongestStay : item.EndDate, name));
        });
    }

    private void TellWhenAllAreThere()
    {
        // Failed items have left the set, so with three pictures and one failure the event comes
        // once the other two are there; with no pictures at all it comes at once.
        if (fetched.All(item => item.Sprite != null))
        {
            EventAllSpritesLoadedSuccess?.Invoke();
        }
    }

    private void RemoveObsoleteData()
    {
        foreach (var (_, name) in saved.NewsImageExpirationDate.Where(picture => picture.Key < Now))
        {
            NewsPictures.Delete(name);
            saved.NewsImageHashes.RemoveAll(known => known.Value == name);
        }

        // Cut only after the loop, since changing the list while it is enumerated would throw.
        saved.NewsImageExpirationDate.RemoveAll(picture => picture.Key < Now);
    }
}
