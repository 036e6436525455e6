using System.Collections;
using System.Diagnostics;
using System.Security.Cryptography;
using System.Text;

namespace Vostrel.Modules.ExceptionHandler;

/// <summary>Signed reports to the makers' server. Nobody waits for an answer.</summary>
public partial class ExceptionHandlerModule
{
    private readonly FloodProtection floods = new();
    private readonly List<WebReply> underWay = [];
    private readonly CrashSettings address = Runtime.Platform.Settings.Read<CrashSettings>("Crashes");
    private GraylogSettings? settings;

    /// <summary>Errors wait until it is known whose they are.</summary>
    public void UseGraylog(GraylogSettings graylogSettings) => settings = graylogSettings;

    /// <summary>The player's account is gone: nothing more is reported in this run.</summary>
    public void Forget() => settings = null;

    /// <summary>There are no more frames, but the last report should still get away.</summary>
    public void FinishReports(TimeSpan longestWait)
    {
        for (var start = Stopwatch.GetTimestamp(); underWay.Exists(reply => !reply.IsFinished) && Stopwatch.GetElapsedTime(start) < longestWait;)
        {
            Thread.Sleep(10);
        }
    }

    protected virtual GraylogForm GetGraylogForm(GraylogSettings known) => new(known);

    private void Report(ExceptionMessage message)
    {
        var signature = Convert.ToHexStringLower(
            SHA1.HashData(Encoding.UTF8.GetBytes(settings!.GameId + message.StackTrace + settings.Secret)));
        if (address.Url.Length == 0 || !floods.Allows(signature, Clock.RealNow))
        {
            return;
        }

        var form = GetGraylogForm(settings);
        form.Message = message.Message;
        form.FullMessage = message.StackTrace;
        form.Signature = signature;
        Run(ReportToGrayLog(JsonText.WriteBytes<object>(form)));
    }

    private IEnumerator ReportToGrayLog(byte[] report)
    {
        using var reply = Runtime.Platform.Web.Send(WebRequest.PostJson(address.Url, report));
        underWay.Add(reply);
        yield return reply;
        underWay.Remove(reply);
    }
}
