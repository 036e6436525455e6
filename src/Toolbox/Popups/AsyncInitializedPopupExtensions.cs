namespace Pelorin.Manager.Popup;

public static class AsyncInitializedPopupExtensions
{
    /// <summary>It is only being prepared: no player has seen it yet.</summary>
    public static bool IsPreloadInstance(this IAsyncInitializedPopup popup) => popup.Layer == null;
}
