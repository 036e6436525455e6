using System.Diagnostics;

namespace Vostrel.Engine.Application;

/// <summary>Opens addresses outside the game.</summary>
public sealed class Browser(Action<Uri> open)
{
    private static readonly string[] SafeSchemes = [Uri.UriSchemeHttp, Uri.UriSchemeHttps, Uri.UriSchemeMailto];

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
