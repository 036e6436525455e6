/*
 * Carries the reason for a failed request to its handlers. BaseRequest reads it from the reply's
 * text and passes null where that is empty or unreadable.
 */
using System.Text.Json.Serialization;

namespace Vostrel.Services.Savegame;

/// <summary>Why the server refused.</summary>
public sealed class ErrorResponseData : BaseResponseData
{
    [JsonPropertyName("error")]
    public ErrorData? Error { get; set; }

    /// <summary>
    /// Sets only the message, so IntCode stays 0.
    /// </summary>
    public static ErrorResponseData Because(string message) => new() { Error = new() { Message = message } };

    public sealed class ErrorData
    {
        /// <summary>The server's number for the reason.</summary>
        [JsonPropertyName("intCode")]
        public int IntCode { get; set; }

        [JsonPropertyName("message")]
        public string? Message { get; set; }

        [JsonPropertyName("error")]
        public string? Error { get; set; }
    }
}
