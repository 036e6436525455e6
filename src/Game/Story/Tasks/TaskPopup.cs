using System.Collections;

namespace Pelorin.UI.Popups;

/// <summary>Everything that can be done in the clinic now, and the stories that the player follows.</summary>
public sealed partial class TaskPopup : PopupBase<TaskPopupData>, IUniquePopup
{
    /// <summary>After so many tasks there is a box.</summary>
    private const int LevelRewardIncrease = 5;

    /// <summary>All tasks stand there and can be bought.</summary>
    public event Action? OnFullyInitialized;

    /// <summary>Stars are on their way to a task.</summary>
    public bool StarIsActive { get; private set; }

    public IReadOnlyList<TaskListItem> Items => items;

    private static PlayerAccountService Account => ServiceManager.GetService<PlayerAccountService>();

    private static CmdListService Cutscenes => ServiceManager.GetService<CmdListService>();

    /// <summary>Not as long as a cutscene plays: until its end, its own task is still among those on offer.</summary>
    public static void Enqueue()
    {
        if (!CmdListService.CutsceneIsRunning)
        {
            ServiceManager.GetService<PLPopupService>().EnqueuePopup<TaskPopup, TaskPopupData>(
                new(ServiceManager.GetService<TaskService>().AvailableTasks));
        }
    }

    public void SelectTasksTab() => tabs.SelectTab(0);

    public void SelectStorylinesTab() => tabs.SelectTab(1);

    /// <summary>Lets the stars fly. Only when they have landed they are taken, and the cutscene begins.</summary>
    internal void Buy(TaskListItem item)
    {
        StarIsActive = true;
        Run(PayFor(item));
    }

    protected override void OnBeforeOpen()
    {
        StarIsActive = false;
        titleText.Text = LocaUtilities.GetTranslation("popup_task_title");
        noContentText.Text = LocaUtilities.GetTranslation("ui_no_tasks");
        noContentText.Node.Active = Data.AvailableTasks.Count == 0;
        taskList.Card.DestroyChildren();
        items.Clear();
        challengeStrip.Show();
        challengePage.Active = challengeStrip.IsRunning;
        ShowStorylines();
        SelectTasksTab();
        foreach (var task in Data.AvailableTasks.Where(task => task.IsAlive))
        {
            var item = TaskListItem.Build(taskList);
            item.SetTask(this, task);
            items.Add(item);
        }
    }

    protected override void OnAfterOpen()
    {
        GiveBoxForTasks();
        Run(ReportInitialized());
    }

    protected override void OnAfterClose() => StarIsActive = false;

    /// <summary>Never in the frame of the opening: whoever waits for it has only just heard of the popup.</summary>
    private IEnumerator ReportInitialized()
    {
        yield return null;
        while (items.Exists(static item => item.OpenAnimationIsRunning))
        {
            yield return null;
        }

        OnFullyInitialized?.Invoke();
    }

    private IEnumerator PayFor(TaskListItem item)
    {
        yield return item.MoveStarsToButton(ServiceManager.GetService<MainUIService>().GetUiStarTransform());
        if (challengeStrip.IsRunning)
        {
            yield return item.MoveStarTo(challengeStrip.GetCurrentChallengeStarPosition());
            yield return challengeStrip.AdvanceChallengeProgressAnimated();
        }

        AllStarsArrived(item.Task);
    }

    private void AllStarsArrived(Task task)
    {
        Close();
        if (Cutscenes.ListRunning || !task.IsAlive || Account.GetPlayerStars() < task.TaskCost)
        {
            return;
        }

        Account.SaveTogether(() =>
        {
            Account.DecreasePlayerStars(task.TaskCost);
            Cutscenes.StartCmdList(task, saveStartedCutscene: true);
        });
    }

    private void GiveBoxForTasks()
    {
        var marks = Account.GetRewardedTasks();
        var next = marks.DefaultIfEmpty().Max() + LevelRewardIncrease;
        if (Account.GetFinishedCutscenes().Count >= next)
        {
            confetti.Throw(60);
            Account.SaveTogether(() =>
            {
                Account.SetRewardedTasks([.. marks, next]);
                ServiceManager.GetService<RewardService>().GiveLootboxWithoutRewardPopup(
                    RewardType.NormalBox, 1, ServiceManager.GetService<UIAudioService>().PlayLevelFinishedSound);
            });
        }
    }
}

public sealed record TaskPopupData(IReadOnlyList<Task> AvailableTasks) : IPopupData;
