using System.Diagnostics;

namespace Vostrel.Engine.Application;

/// <summary>Opens addresses outside the game.</summary>
public sealed class Browser(Func<Uri, Task> open)
{
    /// <summary>A program that opens pages says within that time if it can't.</summary>
    private static readonly TimeSpan LongestDoubt = TimeSpan.FromSeconds(10);

    private static readonly string[] SafeSchemes = [Uri.UriSchemeHttp, Uri.UriSchemeHttps, Uri.UriSchemeMailto];

    private string? failure;

    public Browser(Action<Uri> open) : this(address =>
    {
        open(address);
        return Task.CompletedTask;
    })
    {
    }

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

        var opening = TryToOpen(uri);
        return !opening.IsCompleted || opening.Result;
    }

    /// <summary>The last page that couldn't be opened, told once. The system may need a moment to notice.</summary>
    public string? TakeFailure() => Interlocked.Exchange(ref failure, null);

    /// <summary>The player's own browser.</summary>
    public static Browser OfSystem() => new(OpenInSystem);

    private async Task<bool> TryToOpen(Uri address)
    {
        try
        {
            await open(address);
            return true;
        }
        catch (Exception exception)
        {
            Log.Warning($"{address} can't be opened: {exception.Message}");
            Interlocked.Exchange(ref failure, address.AbsoluteUri);
            return false;
        }
    }

    private static async Task OpenInSystem(Uri address)
    {
        using var opener = Process.Start(new ProcessStartInfo(address.AbsoluteUri) { UseShellExecute = true });
        if (opener == null)
        {
            return;
        }

        using var patience = new CancellationTokenSource(LongestDoubt);
        try
        {
            await opener.WaitForExitAsync(patience.Token);
        }
        catch (OperationCanceledException)
        {
            return;
        }

        if (opener.ExitCode != 0)
        {
            throw new InvalidOperationException("There is no program for it.");
        }
    }
}
