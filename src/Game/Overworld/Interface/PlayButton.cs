using Vostrel.Engine.Animations;
using Vostrel.Engine.Interface;
using Vostrel.Engine.Particles;
using Vostrel.Engine.Text;

namespace Pelorin.UI.MainUI;

/// <summary>Leads into the next level, and beckons while there is nothing else to do.</summary>
public sealed partial class PlayButton : Component
{
    public required Button Button { get; init; }

    public required Label LevelText { get; init; }

    public required AnimationMachine Animator { get; init; }

    public required ParticleSystem Particles { get; init; }

    private static PLPopupService Popups => ServiceManager.GetService<PLPopupService>();

    private static PlayerAccountService Account => ServiceManager.GetService<PlayerAccountService>();

    private static TaskService Tasks => ServiceManager.GetService<TaskService>();

    public void UpdatePlayButton()
    {
        var isQuiet = Tasks.CanPlayerAffordAnyCurrentTasks() || Popups.HasOpenOrPendingPopups();
        Animator.SetTrigger(isQuiet ? "Nothing" : "Idle");
        if (isQuiet)
        {
            Particles.Stop();
        }
        else
        {
            Particles.Play();
        }
    }

    protected override void Activated()
    {
        Account.OnPlayerStarChangedWithoutValue += UpdatePlayButton;
        Popups.PopupOpened += UpdatePlayButton;
        Popups.PopupClosed += UpdatePlayButton;
    }

    protected override void Started()
    {
        Tasks.OnTasksCreated += UpdatePlayButton;
        UpdatePlayButton();
    }

    protected override void Deactivated()
    {
        Account.OnPlayerStarChangedWithoutValue -= UpdatePlayButton;
        Popups.PopupOpened -= UpdatePlayButton;
        Popups.PopupClosed -= UpdatePlayButton;
    }

    private void UpdatePlayButton(PopupBase popup) => UpdatePlayButton();
}
