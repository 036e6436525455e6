namespace Pelorin.Manager.Popup;

/// <summary>Is there only once at a time: who asks for a second one reaches the first.</summary>
public interface IUniquePopup
{
    void OnAttemptedReopen()
    {
    }

    void OnAttemptedReopen(IPopupData popupData) => OnAttemptedReopen();
}

/// <summary>Wants to know what the second one was to show.</summary>
public interface IUniquePopup<in TData> : IUniquePopup where TData : class, IPopupData
{
    void OnAttemptedReopen(TData popupData);

    void IUniquePopup.OnAttemptedReopen(IPopupData popupData) => OnAttemptedReopen((TData)popupData);
}
