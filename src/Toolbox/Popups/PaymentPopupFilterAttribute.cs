namespace Pelorin.Manager.Popup.Validation;

/// <summary>Marks popups that are about real money.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class PaymentPopupFilterAttribute : Attribute;
