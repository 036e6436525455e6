/*
 * Ties a row to its task and decides what a click does. SetTask stores the popup and the task
 * before it fills the row and starts Appear, which both need them. Whether the task can be paid
 * for is not stored but asked of the account each time, so UpdateDisplay has to be called again
 * when the number of stars changes.
 */
namespace Pelorin.UI.Popups;

/// <summary>A task on the list, with its price. Whoever has too few stars is led to where they are won.</summary>
public sealed partial class TaskListItem : Component
{
    private const float SecondsBetweenStars = 0.375f;

    private TaskPopup popup = null!;

    public Task Task { get; private set; } = null!;

    /// <summary>It still jumps in.</summary>
    public bool OpenAnimationIsRunning => opening.IsActive;

    private static PlayerAccountService Account => ServiceManager.GetService<PlayerAccountService>();

    private bool CanBeBought => Account.GetPlayerStars() >= Task.TaskCost;

    public void SetTask(TaskPopup parent, Task task)
    {
        (popup, Task) = (parent, task);
        taskText.Text = task.TaskText;
        taskImage.Sprite = ServiceManager.GetService<PelorinResourceService>().GetResource<Sprite>("TaskIcons", task.TaskImage);
        UpdateDisplay();
        Appear();
    }

    public void UpdateDisplay()
    {
        // Both labels are written, since a later call may switch to the other button.
        taskCostTextActive.Text = taskCostTextDisabled.Text = $"{Task.TaskCost}";
        activeButton.Node.Active = CanBeBought;
        disabledButton.Node.Active = !CanBeBought;
    }

    public void OnButtonClicked()
    {
        // Holds for both buttons, so neither a purchase nor the way to the game starts while the
        // popup reports a star.
        if (popup.StarIsActive)
        {
            return;
        }

        if (CanBeBought)
        {
            popup.Buy(this);
        }
        else
        {
            ServiceManager.GetService<MainUIService>().OnPlayButtonClicked();
        }
    }
}
