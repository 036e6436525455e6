/*
 * Announces new tasks on a fixed set of banners, which BuildParts makes and which are used again
 * each time. MoveNewTasksInAndOut picks the tasks, tells the quest board and starts Announce,
 * which fills one banner per step and lets ShowBanner play its visit. Tasks from cutscenes come
 * straight in, while those from AnnounceUpdate wait for a quiet moment.
 */
using System.Collections;

namespace Pelorin.UI;

/// <summary>New tasks slide in at the side, one after the other, and leave together.</summary>
public sealed partial class MainUIService
{
    private const float AnnouncementStep = 0.25f;
    private const float AnnouncementSeconds = 2;
    private const float BannerSwing = 30;

    private IReadOnlyList<NewTaskUISlider> newTaskSliders = [];

    /// <summary>Everything that was to be announced can be read, or there is nothing.</summary>
    public event Action? OnTaskSlideInFinished;

    /// <summary>Until the last banner has left.</summary>
    public static bool IsAnnouncingTasks =>
        ServiceManager.FindService<MainUIService>()?.newTaskSliders.Any(static banner => banner.Node.Active) == true;

    public void MoveNewTasksInAndOut(List<Task> newTasks)
    {
        // Picked only now, so tasks that died during a wait for quiet drop out. The warning counts
        // those too, besides the ones for which there is no banner.
        var tasks = newTasks.Where(task => task.IsAlive).Take(newTaskSliders.Count).ToList();
        if (tasks.Count < newTasks.Count)
        {
            Log.Warning($"{newTasks.Count - tasks.Count} of {newTasks.Count} new tasks could not be shown.");
        }

        QuestBoard?.ShowNewTasks(tasks);
        Run(Announce(tasks));
    }

    /// <summary>It comes with the first popups of the day, which would cover it.</summary>
    private void AnnounceUpdate(List<Task> newTasks)
    {
        Run(AnnounceOnceQuiet());

        IEnumerator AnnounceOnceQuiet()
        {
            yield return Wait.Until(static () => QuietMoment.IsNow);
            MoveNewTasksInAndOut(newTasks);
        }
    }

    private IEnumerator Announce(List<Task> tasks)
    {
        for (var i = 0; i < tasks.Count; i++)
        {
            var banner = newTaskSliders[i];
            Runtime.Tweens.CompleteAll(banner);
            banner.Setup(tasks[i]);
            banner.Node.Active = true;
            // Earlier banners stay longer, so that they leave together. Three tasks start at 0,
            // 0.25 and 0.5 seconds, slide for 0.25 and stay for 2.75, 2.5 and 2.25, so each turns
            // to go at 3 seconds.
            ShowBanner(banner.Place, AnnouncementStep * (tasks.Count - i) + AnnouncementSeconds, makesSound: i == 0);
            yield return Wait.Seconds(AnnouncementStep);
        }

        OnTaskSlideInFinished?.Invoke();
    }

    private static void ShowBanner(UiNode banner, float seconds, bool makesSound)
    {
        // The banner must be at rest here, because its present place is taken as the home to which
        // it returns. Started halfway, it would come to rest in the wrong place.
        var home = banner.AnchoredPosition.X;
        var visit = new Sequence(banner)
            .Append(banner.MoveAnchoredXTo(home + NewTaskUISlider.HiddenWidth, AnnouncementStep).SetEase(Ease.OutSine));
        if (makesSound)
        {
            visit.Append(() => ServiceManager.GetService<PLAudioService>().Play(SoundEnum.NewTask, SoundBus.UI, volume: 1));
        }

        visit.AppendInterval(seconds)
            .Append(banner.MoveAnchoredXTo(home + NewTaskUISlider.HiddenWidth + BannerSwing, AnnouncementStep).SetEase(Ease.OutSine))
            .Append(banner.MoveAnchoredXTo(home, AnnouncementStep).SetEase(Ease.OutSine))
            .Append(() => banner.Active = false);
    }
}
