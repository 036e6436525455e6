using System.Text.Json;

namespace Vostrel.Services.Savegame;

/// <summary>One question to the savegame server. It ends with exactly one event: success or failure.</summary>
public abstract class BaseRequest(string apiRoute, WebRequestMethod requestMethod, object? payload)
{
    /// <summary>Raised with the status, 0 where no reply came, and with what the server says about it.</summary>
    public event Action<int, ErrorResponseData?>? EventRequestFailed;

    /// <summary>Counts from 1, in the order in which requests were added.</summary>
    public int RequestId { get; internal set; }

    public string ApiRoute => apiRoute;

    public WebRequestMethod RequestMethod => requestMethod;

    /// <summary>Sent even while the server counts as out of reach.</summary>
    public virtual bool ForceRequest => false;

    /// <summary>The reply is signed with a key that this machine holds.</summary>
    public virtual bool ReplyCanBeChecked => true;

    /// <summary>Takes the place of the player's own key.</summary>
    public virtual string? SignKey => null;

    internal string GetPostData() => payload is null ? "" : JsonText.Write(payload, JsonRules.OmitNulls);

    internal abstract void OnSuccess(string reply);

    internal void OnFail(int status, string reply) => EventRequestFailed?.Invoke(status, ReadError(reply));

    private static ErrorResponseData? ReadError(string reply)
    {
        try
        {
            return reply.Length > 0 ? JsonText.Read<ErrorResponseData>(reply, JsonRules.AnyCase) : null;
        }
        catch (JsonException exception)
        {
            Log.Warning($"The server refused without a reason that can be read ({reply.Length} characters): {exception.Message}");
            return null;
        }
    }
}

/// <inheritdoc/>
public abstract class BaseRequest<TResponse>(string apiRoute, WebRequestMethod requestMethod, object? payload)
    : BaseRequest(apiRoute, requestMethod, payload)
    where TResponse : BaseResponseData
{
    public event Action<TResponse>? EventRequestSuccess;

    internal override void OnSuccess(string reply)
    {
        if (Read(reply) is { } response)
        {
            EventRequestSuccess?.Invoke(response);
        }
        else
        {
            OnFail(200, "");
        }
    }

    private TResponse? Read(string reply)
    {
        try
        {
            return JsonText.Read<TResponse>(reply, JsonRules.AnyCase);
        }
        catch (JsonException exception)
        {
            Log.Warning($"The reply to {GetType().Name} can't be read: {exception.Message}");
            return null;
        }
    }
}
