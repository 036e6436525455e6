using System.Text.Json.Serialization;

namespace Vostrel.Services.Configuration;

/// <summary>Why a content server refuses.</summary>
internal sealed class ServerErrorResponse
{
    [JsonPropertyName("message")]
    public string? Message { get; set; }

    [JsonPropertyName("code")]
    public int Code { get; set; }
}
