/*
 * Shows and hides a panel that is handed in through a property, and changes to the editor scene
 * when the player quits. Showing and hiding both pass through Show, which does nothing as long as
 * no panel is set.
 */
namespace Pelorin.Manager;

/// <summary>For the support staff, who work on players' savegames with the game itself.</summary>
public sealed class PLSupportSessionService : Component, IService
{
    private bool isActiveOrRequested;

    public Node? SupportSessionUI { get; set; }

    public bool IsSupportSessionActiveOrRequested() => isActiveOrRequested;

    public void SessionFinished() => isActiveOrRequested = false;

    public void ActivateSupportSessionUI() => Show(true);

    public void DeactivateSupportSessionUI() => Show(false);

    public void OnQuitClicked() => ServiceManager.GetService<PelorinSceneService>().ChangeScene(SceneNames.Editor);

    private void Show(bool visible)
    {
        if (SupportSessionUI is { } panel)
        {
            panel.Active = visible;
        }
    }
}
