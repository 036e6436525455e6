/*
 * Ties the route "/tutorial" to a body that carries a tutorial's number, name and step and two
 * currency amounts.
 */
using System.Text.Json.Serialization;

namespace Vostrel.Core.Stats;

public sealed class LogTutorialRequest(LogTutorialRequestData? content = null) : BaseRequest<LogTutorialRequestData>("/tutorial", content);

public sealed class LogTutorialRequestData : BaseRequestData
{
    [JsonPropertyName("tutorialNumber")]
    public int TutorialNumber { get; set; }

    /// <summary>
    /// Null until set, while an unset number beside it reads 0 like a real 0.
    /// </summary>
    [JsonPropertyName("tutorialName")]
    public string? TutorialName { get; set; }

    [JsonPropertyName("tutorialStep")]
    public int TutorialStep { get; set; }

    [JsonPropertyName("userSoftCurrency")]
    public int UserSoftCurrency { get; set; }

    [JsonPropertyName("userHardCurrency")]
    public int UserHardCurrency { get; set; }
}
