using System.Security.Cryptography;
using System.Text;
using System.Text.Json;

namespace Vostrel.Services.Savegame;

/// <summary>Shows that a text comes from someone who holds the player's sign key.</summary>
internal readonly record struct RequestSignature(string? SignKey, string Salt)
{
    private const string Member = "signature";

    private bool CanSign => !string.IsNullOrEmpty(SignKey);

    /// <summary>Adds the signature as the last member of a JSON object.</summary>
    public string Sign(string json) => CanSign ? $"{json[..^1]}{Written(Generate(json))}}}" : json;

    /// <summary>Texts without a signature count as genuine, and all do while there is no key to check them with.</summary>
    public bool IsGenuine(string json)
    {
        if (!CanSign || !json.Contains(Member, StringComparison.Ordinal) || ReadSignature(json) is not { } signature)
        {
            return true;
        }

        return Generate(json.Replace(Written(signature), "", StringComparison.Ordinal)) == signature;
    }

    private string Generate(string json) =>
        Convert.ToHexStringLower(SHA1.HashData(Encoding.UTF8.GetBytes(json + SignKey + Salt)));

    private static string Written(string signature) => $",\"{Member}\":\"{signature}\"";

    private static string? ReadSignature(string json)
    {
        try
        {
            using var document = JsonDocument.Parse(json);
            return document.RootElement.TryGetProperty(Member, out var signature) ? signature.ToString() : null;
        }
        catch (Exception exception) when (exception is JsonException or InvalidOperationException)
        {
            return null;
        }
    }
}
