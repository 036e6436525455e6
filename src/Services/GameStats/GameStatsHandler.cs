/*
 * Keeps statistics records in a queue and posts them to the server in JSON batches. SendRequest
 * checks and queues a record, then SendAllRequests starts the coroutine Send, provided that no
 * batch is under way, the waiting time is over, the stored queue has been read and consent was
 * asked for. Records the server settles leave the queue, the others stay for a later occasion.
 * Update has the queue written to its file and makes one attempt without a new record. Init must
 * come first, as it supplies stats, address and key.
 */
using System.Text;
using System.Text.Json;

namespace Vostrel.Core.Stats;

/// <summary>Brings records to the server, many at once. Each new one is an occasion; there is no other clock.</summary>
internal sealed class GameStatsHandler : Component, IUpdating
{
    private const int MaximumBatchSize = 100;
    private const int ResendSeconds = 20;
    private const int ResendSecondsMaintenance = 60;
    private const double SecondsBetweenWrites = 1;

    private readonly ConsentAnswers consent = new(Runtime.Platform);
    private GameStats stats = null!;
    private string url = "";
    private string apiKey = "";
    private int resendSeconds = ResendSeconds;
    /// <summary>
    /// Lets the first batch pass CanSendRequestTime whatever the clock shows.
    /// </summary>
    private double lastSendTime = double.NegativeInfinity;
    private double lastWriteTime;
    private bool owesFirstSend = true;

    public RequestQueue Queue { get; } = new(Runtime.Platform);

    /// <summary>One batch is on its way.</summary>
    public bool RequestsInProgress { get; private set; }

    private bool CanSendRequestTime => Clock.RealNow > lastSendTime + resendSeconds;

    public void Init(string url, string apiKey, GameStats stats) => (this.url, this.apiKey, this.stats) = (url, apiKey, stats);

    public void SendRequest(IRequest request)
    {
        if (RequestCheck.FindFault(request) is { } fault)
        {
            Log.Error($"[GameStats] Request Invalid because of {fault}");
            return;
        }

        Queue.Add(request);
        SendAllRequests();
    }

    void IUpdating.Update()
    {
        // Asking IsComplete also moves the records read from the file into the queue, so what an
        // earlier run left can go out before anything new happens.
        if (owesFirstSend && Queue.IsComplete && stats.LoggingHandler.KnowsPlayer)
        {
            owesFirstSend = false;
            SendAllRequests();
        }

        if (Clock.RealNow > lastWriteTime + SecondsBetweenWrites)
        {
            lastWriteTime = Clock.RealNow;
            Queue.WriteFile();
        }
    }

    protected override void Paused(bool paused)
    {
        if (paused)
        {
            Queue.WriteFile();
        }
        else
        {
            stats.SetStartTime();
        }
    }

    protected override void FocusGained() => stats.SetStartTime();

    protected override void Quitting() => Queue.Close();

    private void SendAllRequests()
    {
        // Nobody is spoken of before they were asked who may know what.
        if (RequestsInProgress || !CanSendRequestTime || !Queue.IsComplete || !consent.WasAsked)
        {
            return;
        }

        // Each batch brings its own.
        Queue.RemoveAll(request => request.Route is "/session" or "/player");
        if (Queue.Requests.Count == 0)
        {
            return;
        }

        if (!stats.LoggingHandler.KnowsPlayer)
        {
            Log.Warning("[GameStats] tried to send requests without PlayerId and/or SupportKey set yet.");
            return;
        }

        // Both are set before the coroutine starts, so a record that arrives meanwhile is only
        // queued. The waiting time counts from here, not from the reply.
        RequestsInProgress = true;
        lastSendTime = Clock.RealNow;
        // The oldest go first: of 250 queued records 100 are sent, and 150 wait for a later call.
        Run(Send([.. Queue.Requests.Take(MaximumBatchSize)]));
    }

    private System.Collections.IEnumerator Send(QueuedRequest[] batch)
    {
        try
        {
            using var reply = Runtime.Platform.Web.Send(MakeRequest(batch));
            yield return reply;
            if (reply.Status == 200)
            {
                resendSeconds = ResendSeconds;
                RemoveConfirmed(batch, reply.Text);
            }
            else if (reply.Status == 503)
            {
                // A batch begun at second 100 and answered with 503 holds back the next until
                // after 160. Statuses other than 200 and 503 leave the interval as it was.
                resendSeconds = ResendSecondsMaintenance;
            }
        }
        finally
        {
            // Runs after an exception too; were the flag left set, SendAllRequests would return
            // early from then on.
            RequestsInProgress = false;
        }
    }

    private WebRequest MakeRequest(QueuedRequest[] batch)
    {
        var (player, session) = stats.LoggingHandler.DescribeSession();
        var records = batch.Select(request => request.Json).Prepend(QueuedRequest.Of(player).Json).Append(QueuedRequest.Of(session).Json);
        var request = WebRequest.PostJson(url + "/batch", Encoding.UTF8.GetBytes($"[{string.Join(',', records)}]"));
        request.Headers["apiKey"] = apiKey;
        return request;
    }

    private void RemoveConfirmed(QueuedRequest[] batch, string reply)
    {
        try
        {
            // The player's own record comes first, and the session's last.
            var answers = JsonText.Read<BatchRequestResponseData>(reply)?.Batch ?? [];
            // With 2 records the answers are player 0, records 1 and 2, session 3, hence the shift
            // by one. A record whose answer is missing stays queued.
            var confirmed = batch.Where((_, place) => answers.ElementAtOrDefault(place + 1) is { IsFinal: true }).ToHashSet();
            // Removal goes by equality and not by position, because the queue may have grown or
            // dropped its oldest while the batch was away.
            Queue.RemoveAll(confirmed.Contains);
        }
        catch (JsonException exception)
        {
            Log.Warning($"[GameStats] Unable to work with server response. Message is : {exception.Message}");
        }
    }
}
