using System.Diagnostics;

namespace Vostrel.Engine.Application;

/// <summary>Opens addresses outside the game.</summary>
public sealed class Browser(Action<Uri> open)
{
    private static readonly string[] SafeSchemes = [Uri.UriSchemeHttp, Uri.UriSchemeHttps, Uri.UriSchemeMailto];

    /// <summary>An absolute address that leads to a web server.</summary>
    public static bool IsWebPage(string? address) =>
        Uri.TryCreate(address, UriKind.Absolute, out var uri) && (uri.Scheme == Uri.UriSchemeHttp || uri.Scheme == Uri.UriSchemeHttps);

    /// <summary>For addresses that came from a server.</summary>
    public bool OpenWebPage(string? address)
    {
        if (!IsWebPage(address))
        {
            Log.Warning("A server has sent a link that is no web page.");
            return false;
        }

        return Open(address!);
    }

    /// <summary>Web pages and mail only: the system would start programs for other kinds of addresses.</summary>
    public bool Open(string address)
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out var uri) || !SafeSchemes.Contains(uri.Scheme))
        {
            Log.Warning($"\"{address}\" is no address to open.");
            return false;
        }

        try
        {
            open(uri);
            return true;
        }
        catch (Exception exception)
        {
            Log.Warning($"{uri} can't be opened: {exception.Message}");
            return false;
        }
    }

    /// <summary>The player's own browser.</summary>
    public static Browser OfSystem() =>
        new(address => Process.Start(new ProcessStartInfo(address.AbsoluteUri) { UseShellExecute = true })?.Dispose());
}
