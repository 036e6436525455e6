namespace Vostrel.Modules.PopupModule;

/// <summary>What a popup is filled with.</summary>
public interface IPopupData;
