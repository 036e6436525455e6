using System.Text.Json;

namespace Vostrel.Core.Stats;

/// <summary>A record as it is sent and stored: it is written once, and no longer changes.</summary>
/// <param name="Source">None for one from an earlier run.</param>
internal sealed record QueuedRequest(string Route, string Json, long TimeStamp, IRequest? Source)
{
    /// <summary>One line of the file.</summary>
    public string Line => $"{Route} {Json}";

    public static QueuedRequest Of(IRequest request) =>
        new(request.Route, JsonText.Write<object?>(request.GetContent(), JsonRules.OmitNulls), request.TimeStamp, request);

    /// <summary>None where the line is damaged.</summary>
    public static QueuedRequest? Parse(string line)
    {
        var end = line.IndexOf(' ');
        if (end < 0)
        {
            return null;
        }

        try
        {
            var json = line[(end + 1)..];
            using var record = JsonDocument.Parse(json);
            return new(line[..end], json, record.RootElement.GetProperty("timestamp").GetInt64(), Source: null);
        }
        catch (Exception exception) when (exception is JsonException or KeyNotFoundException or InvalidOperationException or FormatException)
        {
            return null;
        }
    }
}
