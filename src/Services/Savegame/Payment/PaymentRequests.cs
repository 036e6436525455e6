/*
 * Pairs each of the three payment queries with the reply it brings. All are GET requests without a
 * payload, so they name no player here, and SavegamePaymentService sends them and keeps the lists.
 */
using System.Text.Json.Serialization;

namespace Vostrel.Services.Savegame.Submodules.Payment;

public sealed class PaymentPackagesRequest()
    : BaseRequest<PaymentPackagesResponseData>("/api/payment/mobilepackages", WebRequestMethod.Get, payload: null);

public sealed class PaymentPackagesResponseData : BaseResponseData
{
    /// <summary>
    /// Only this list is read through GoodItems; the other two leave it to the serializer.
    /// </summary>
    [JsonConverter(typeof(GoodItems<PaymentPackageData>))]
    public List<PaymentPackageData> Packages { get; set; } = [];
}

public sealed class PaymentItemsRequest()
    : BaseRequest<PaymentItemsResponseData>("/api/payment/payitems", WebRequestMethod.Get, payload: null);

public sealed class PaymentItemsResponseData : BaseResponseData
{
    /// <summary>
    /// Empty, not null, when the reply leaves it out.
    /// </summary>
    public List<PaymentItemData> Items { get; set; } = [];
}

public sealed class PaymentEventsRequest()
    : BaseRequest<PaymentEventsResponseData>("/api/payment/payevents", WebRequestMethod.Get, payload: null);

public sealed class PaymentEventsResponseData : BaseResponseData
{
    public List<PaymentEventData> Events { get; set; } = [];
}
