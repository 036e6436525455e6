namespace Vostrel.Services.Popups;

/// <summary>The way out.</summary>
public sealed class DeclineButtonData : BasePopupButtonData;
