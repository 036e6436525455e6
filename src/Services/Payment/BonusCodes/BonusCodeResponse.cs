using System.Text.Json.Serialization;

/// <summary>What the payment server says to a code.</summary>
public sealed class BonusCodeResponse
{
    public bool Result { get; set; }

    public string Message { get; set; } = "";

    [JsonPropertyName("Error Code")]
    public string ErrorCode { get; set; } = "";
}
