namespace Pelorin.Manager.Popup.Validation;

/// <summary>May keep a popup from being opened.</summary>
public interface IPopupFilter
{
    bool Valid(Type popupType, IPopupData? popupData);
}
