using System.Text.Json.Serialization;

namespace Vostrel.FullscreenPopups;

/// <summary>Asks when campaigns were changed last.</summary>
public sealed class FullscreenRequest(string apiKey, string language) : BaseRequest<FullscreenDataResponse>(
    $"api/popup/fullscreen/time?lang={language}&apiKey={apiKey}&apiVersion=v2${apiKey}{language}", WebRequestMethod.Get, payload: null);

public sealed class FullscreenDataResponse : BaseResponseData
{
    public int LastEditTime { get; set; }

    public string RequestedLanguageCode { get; set; } = "";

    /// <summary>What the server has instead.</summary>
    public string UsedLanguageCode { get; set; } = "";
}

/// <summary>Asks for all campaigns.</summary>
/// <param name="time">When they were changed: nobody on the way may answer with older ones.</param>
public sealed class FullscreenListRequest(string apiKey, string language, int time) : BaseRequest<FullscreenListResponse>(
    $"api/popup/fullscreen/list?lang={language}&apiKey={apiKey}&apiVersion=v2${apiKey}{language}{time}", WebRequestMethod.Get, payload: null);

public sealed class FullscreenListResponse : BaseResponseData
{
    [JsonConverter(typeof(GoodItems<PaymentEventRawData>))]
    public List<PaymentEventRawData> List { get; set; } = [];

    [JsonConverter(typeof(TextsByKeyConverter))]
    public Dictionary<string, string> TranslationKeys { get; set; } = [];
}
