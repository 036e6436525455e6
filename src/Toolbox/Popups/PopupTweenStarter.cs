namespace Pelorin.UI.Popups;

/// <summary>Lets the motion of its node wait until the popup stands.</summary>
public sealed class PopupTweenStarter : Component, IPopupAfterOpenHandler
{
    public void OnAfterOpen(PopupBase popup) => Node.Get<ObjectTweener>()?.StartTween();
}
