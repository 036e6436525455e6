namespace Pelorin.UI.MainUI;

/// <summary>A banner that tells of one new task.</summary>
public sealed partial class NewTaskUISlider : Component
{
    public UiNode Place => (UiNode)Node;

    /// <param name="task">Where it is missing, the one that the running cutscene leads to.</param>
    public void Setup(Task? task)
    {
        task ??= GetNextTask();
        if (task == null)
        {
            return;
        }

        headerText.Text = LocaUtilities.GetTranslation("ui_newTaskSlider_header");
        taskText.Text = LocaUtilities.GetTranslation($"task_{task.Id}");
        taskCostText.Text = $"{task.TaskCost}";
        taskImage.Sprite = Art.Find("TaskIcons/" + task.TaskImage);
    }

    private static Task? GetNextTask() =>
        ServiceManager.FindService<CmdListService>()?.GetCurrentTask() is { } running
            ? ServiceManager.GetService<TaskService>().CreateTaskFromId(running.UnlocksIds.FirstOrDefault())
            : null;
}
