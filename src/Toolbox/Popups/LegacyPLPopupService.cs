namespace Pelorin.Manager.Popup;

/// <summary>The older way to ask players what they think of the game.</summary>
public sealed class LegacyPLPopupService : Component
{
    public void OpenEvaluationPopup() => ServiceManager.GetService<PLPopupService>().EnqueuePopup<EvaluationPopup>();
}
