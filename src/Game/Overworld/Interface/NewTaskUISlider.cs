using Vostrel.Engine.Interface;
using Task = Pelorin.Miscellaneous.Task;

namespace Pelorin.UI.MainUI;

/// <summary>A banner that tells of one new task.</summary>
public sealed partial class NewTaskUISlider : Component
{
    public UiNode Place => (UiNode)Node;

    public void Setup(Task task)
    {
        headerText.Text = LocaUtilities.GetTranslation("ui_newTaskSlider_header");
        taskText.Text = LocaUtilities.GetTranslation($"task_{task.Id}");
        taskCostText.Text = $"{task.TaskCost}";
        taskImage.Sprite = Art.Find("TaskIcons/" + task.TaskImage);
    }
}
