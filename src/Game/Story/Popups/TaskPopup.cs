/*
 * Queues the popup together with the tasks that TaskService offers at that moment, and writes its
 * translated title and text before it opens.
 */
using Vostrel.Modules.PopupModule;
using Task = Pelorin.Miscellaneous.Task;

namespace Pelorin.UI.Popups;

/// <summary>Everything that can be done in the clinic now.</summary>
public sealed partial class TaskPopup : PopupBase<TaskPopupData>, IUniquePopup
{
    public static void Enqueue() => ServiceManager.GetService<PLPopupService>().EnqueuePopup<TaskPopup, TaskPopupData>(
        new(ServiceManager.GetService<TaskService>().AvailableTasks));

    /// <summary>
    /// The labels must exist by now, as BuildLayout makes them without words.
    /// </summary>
    protected override void OnBeforeOpen()
    {
        titleText.Text = LocaUtilities.GetTranslation("popup_task_title");
        contentText.Text = LocaUtilities.GetTranslation("ui_no_tasks");
    }
}

public sealed record TaskPopupData(IReadOnlyList<Task> AvailableTasks) : IPopupData;
