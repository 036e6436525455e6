namespace Vostrel.Services.Adjust;

/// <summary>Takes what happens in the game, one thing at a time.</summary>
public sealed class EventServer(string url)
{
    private const int ServerTrouble = 500;

    /// <summary>Without an address nothing is said to anybody.</summary>
    public bool Exists => url.Length > 0;

    /// <summary>Never fails: see <see cref="HasTaken"/>.</summary>
    public WebReply Send(object content) =>
        Runtime.Current.Platform.Web.Send(WebRequest.PostJson(url, JsonText.WriteBytes(content, JsonRules.OmitNulls)));

    /// <summary>The server was there. What it has refused it would refuse again.</summary>
    public static bool HasTaken(WebReply reply) => reply.Status is > 0 and < ServerTrouble;
}
