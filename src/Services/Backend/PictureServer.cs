/*
 * Serves a picture's bytes from the game's assets under addresses that AddressOf builds and NameIn
 * takes apart again, so both rest on the same route and ending.
 */
namespace Vostrel.Services.Backend;

/// <summary>Hands out baked pictures that have a file of their own.</summary>
internal sealed class PictureServer(AssetLibrary assets) : ISmallServer
{
    private const string Route = "/pictures/";
    private const string Ending = ".png";

    public static string AddressOf(string sprite) => OwnServer.Address + Route + sprite + Ending;

    public WebAnswer? Answer(string route, byte[]? body)
    {
        if (NameIn(route) is not { } name || assets.Get<byte[]>("art", name) is not { } file)
        {
            return null;
        }

        // The answer has its own reference to the bytes, so the library needn't hold them.
        assets.Release<byte[]>($"art/{name}");
        return new(200, file);
    }

    private static string? NameIn(string route) => route.StartsWith(Route, StringComparison.Ordinal) && route.EndsWith(Ending, StringComparison.Ordinal)
        ? route[Route.Length..^Ending.Length]
        : null;
}
