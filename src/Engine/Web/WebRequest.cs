using System.Net;

namespace Vostrel.Engine.Web;

/// <summary>What is asked of a server. The address is sent as it is given, with blanks as %20.</summary>
public sealed record WebRequest(string Method, string Address)
{
    public Dictionary<string, string> Headers { get; init; } = new(StringComparer.OrdinalIgnoreCase);

    public byte[]? Body { get; init; }

    /// <summary>Until the whole reply is there.</summary>
    public TimeSpan Timeout { get; init; } = TimeSpan.FromSeconds(30);

    /// <summary>In bytes, packed or not. A server that sends more has failed.</summary>
    public int LargestReply { get; init; } = 8 << 20;

    public static WebRequest Get(string address) => new("GET", address);

    public static WebRequest PostJson(string address, byte[] json) =>
        new("POST", address) { Headers = { ["Content-Type"] = "application/json" }, Body = json };

    /// <summary>Posts fields the way a web page does.</summary>
    public static WebRequest PostForm(string address, params IEnumerable<(string Name, string Value)> fields)
    {
        var pairs = fields.Select(field => $"{WebUtility.UrlEncode(field.Name)}={WebUtility.UrlEncode(field.Value)}");
        return new WebRequest("POST", address)
        {
            Headers = { ["Content-Type"] = "application/x-www-form-urlencoded" },
            Body = System.Text.Encoding.ASCII.GetBytes(string.Join('&', pairs)),
        };
    }
}
