/*
 * Answers news requests with a JSON list that holds today's ordinary letter or nothing: without a
 * letter the game still gets status 200 and an empty list.
 */
namespace Vostrel.Services.Backend;

/// <summary>Brings letters as news.</summary>
internal sealed class NewsServer(LetterBox letters) : ISmallServer
{
    public WebAnswer? Answer(string route, byte[]? body) => route.Contains("controller=GameNews")
        ? new(200, JsonText.WriteBytes(letters.Find(LetterKind.Letter) is { } letter ? [Write(letter)] : Array.Empty<NewsData>()))
        : null;

    private NewsData Write(Letter letter) => new()
    {
        End = letters.EndOfDay,
        HeaderText = letter.Title,
        ContentText = letter.Text,
        ImagePath = PictureServer.AddressOf(letter.Picture),
    };
}
