namespace Pelorin.Manager.Popup;

/// <summary>Has to prepare itself, such as with an answer from a server, before it can be shown for the first time.</summary>
public interface IAsyncInitializedPopup : IPopup
{
    /// <param name="completionCallback">To be called in any case: other popups wait for this one.</param>
    void InitializeAsync(Action completionCallback);
}
