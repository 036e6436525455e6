/*
 * Passes the unlocked tasks for the current task to the list's callback, then waits until the main
 * interface says they have slid in.
 */
using System.Collections;

namespace Assets.Scripts.Overworld.CutsceneCMDs;

/// <summary>Announces the tasks that this cutscene brings.</summary>
public sealed class NewTaskCMD : BaseCmd<NewTaskCmdData>
{
    protected override bool AlwaysWaits => true;

    protected override IEnumerator Play()
    {
        // Without a callback or a task nothing would be announced, so it leaves before
        // subscribing.
        if (ListService.CMDListShowUISlider is not { } announce || ListService.GetCurrentTask() is not { } task)
        {
            yield break;
        }

        var main = ServiceManager.GetService<MainUIService>();
        var isAnnounced = false;
        main.OnTaskSlideInFinished += Go;
        announce(ServiceManager.GetService<TaskService>().GetUnlockedTasks(task));
        while (!isAnnounced)
        {
            yield return null;
        }

        void Go()
        {
            isAnnounced = true;
            // Unsubscribes at the first event, so later announcements don't reach this command.
            main.OnTaskSlideInFinished -= Go;
        }
    }
}
