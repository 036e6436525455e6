using System.Text;

namespace Vostrel.Engine.Web;

/// <summary>
/// The reply to a request that is on its way. The game asks once a frame whether it <see cref="IsFinished"/>;
/// it always is in the end, with or without a server. Disposing it earlier aborts the request.
/// </summary>
public sealed class WebReply : IPending, IDisposable
{
    private static readonly Result Aborted = new(0, [], WebFailure.Aborted, "Request aborted");

    private readonly CancellationTokenSource abort = new();
    private readonly Task<Result> pending;
    private Result? result;

    internal WebReply(IWebTransport transport, WebRequest request)
    {
        LargestSize = request.LargestReply;
        pending = Receive(transport, request, abort.Token);
    }

    /// <summary>What the request allows, also for a body that is unpacked.</summary>
    public int LargestSize { get; }

    public bool IsFinished => Finished is not null;

    /// <summary>0 without an answer.</summary>
    public int Status => Finished?.Status ?? 0;

    public byte[] Body => Finished?.Body ?? [];

    public string Text => Encoding.UTF8.GetString(Body).TrimStart('\uFEFF');

    public bool IsSuccess => Finished is { Failure: WebFailure.None };

    public WebFailure Failure => Finished?.Failure ?? WebFailure.None;

    /// <summary>Says what went wrong, for the log and for people.</summary>
    public string FailureText => Finished?.FailureText ?? "";

    private Result? Finished => result ??= pending.IsCompleted ? pending.Result : null;

    public void Dispose()
    {
        result = Finished ?? Aborted;
        abort.Cancel();
    }

    private static async Task<Result> Receive(IWebTransport transport, WebRequest request, CancellationToken aborted)
    {
        using var ended = CancellationTokenSource.CreateLinkedTokenSource(aborted);
        ended.CancelAfter(request.Timeout);
        try
        {
            var answer = await transport.Send(request, ended.Token).WaitAsync(ended.Token).ConfigureAwait(false);
            return answer.Status is >= 200 and < 300
                ? new Result(answer.Status, answer.Body, WebFailure.None, "")
                : new Result(answer.Status, answer.Body, WebFailure.ErrorStatus, $"HTTP status {answer.Status}");
        }
        catch (Exception) when (aborted.IsCancellationRequested)
        {
            return Aborted;
        }
        catch (Exception) when (ended.IsCancellationRequested)
        {
            return new Result(0, [], WebFailure.TimedOut, "Request timeout");
        }
        catch (Exception exception)
        {
            return new Result(0, [], WebFailure.NoReply, exception.Message);
        }
    }

    private sealed record Result(int Status, byte[] Body, WebFailure Failure, string FailureText);
}
