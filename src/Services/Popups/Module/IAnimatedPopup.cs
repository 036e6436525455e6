namespace Vostrel.Modules.PopupModule;

/// <summary>Is still seen for a while after it began to close.</summary>
public interface IAnimatedPopup : IPopup
{
    event Action<IPopup>? EventClosing;

    bool IsClosing { get; }

    /// <summary>Begins to close, whatever reasons it may have to stay.</summary>
    void Close();
}
