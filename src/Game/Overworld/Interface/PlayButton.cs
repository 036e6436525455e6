namespace Pelorin.UI.MainUI;

/// <summary>Leads into the next level, and beckons while there is nothing else to do.</summary>
public sealed partial class PlayButton : Component
{
    /// <summary>Popups may still close when the clinic's services have left already.</summary>
    private TaskService? tasks;

    public required Button Button { get; init; }

    public required Label LevelText { get; init; }

    public required AnimationMachine Animator { get; init; }

    public required ParticleSystem Particles { get; init; }

    private static PLPopupService Popups => ServiceManager.GetService<PLPopupService>();

    private static PlayerAccountService Account => ServiceManager.GetService<PlayerAccountService>();

    public void UpdatePlayButton()
    {
        if (tasks == null)
        {
            return;
        }

        var isQuiet = tasks.CanPlayerAffordAnyCurrentTasks() || Popups.HasOpenOrPendingPopups();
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

    protected override void Activated() => UpdatePlayButton();

    protected override void Started()
    {
        tasks = ServiceManager.FindService<TaskService>();
        if (tasks == null)
        {
            return;
        }

        tasks.OnTasksCreated += UpdatePlayButton;
        Account.OnPlayerStarChangedWithoutValue += UpdatePlayButton;
        Popups.PopupOpened += UpdatePlayButton;
        Popups.PopupClosed += UpdatePlayButton;
        UpdatePlayButton();
    }

    protected override void Destroyed()
    {
        Account.OnPlayerStarChangedWithoutValue -= UpdatePlayButton;
        Popups.PopupOpened -= UpdatePlayButton;
        Popups.PopupClosed -= UpdatePlayButton;
    }

    private void UpdatePlayButton(PopupBase popup) => UpdatePlayButton();
}
