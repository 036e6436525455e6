/*
 * Lays out the task popup, with a tab for tasks and one for storylines, and fills the second.
 * Initialize hangs the tabs on nodes that BuildLayout has made, so it has to run after it.
 * ShowStorylines reads the saved progress, so steps that StorylineService only holds in memory do
 * not show.
 */
namespace Pelorin.UI.Popups;

public sealed partial class TaskPopup
{
    private readonly TabController<TaskPopupTabHeader, TaskPopupTabBody> tabs = new();
    private readonly List<TaskListItem> items = [];
    private ChallengeStrip challengeStrip = null!;
    private UiNode challengePage = null!;
    private Label titleText = null!;
    private Label noContentText = null!;
    private PopupSection headers = null!;
    private PopupSection taskList = null!;
    private StorylineList storylineList = null!;
    private Confetti confetti = null!;

    protected internal override void BuildLayout(PopupFrame frame)
    {
        titleText = frame.AddRibbon(ButtonColor.Teal);
        frame.AddCloseButton(OnClickClose);
        headers = frame.AddRow(spacing: 16);
        challengeStrip = new(frame);
        challengePage = frame.TurnPage();
        taskList = frame.AddColumn(spacing: 20);
        storylineList = new(frame);
        noContentText = frame.AddText();
        confetti = Confetti.Build(frame.AddLoose("confetti", null, new(0.5f, 0)));
    }

    protected override void Initialize()
    {
        tabs.EventTabChanged += tabs.SetHeadersOnChanged;
        tabs.EventTabChanged += tabs.SetBodiesOnChanged;
        tabs.AddTab(TaskPopupTabHeader.Build(headers, "popup_task_tab_tasks", "star", SelectTasksTab), new(taskList.Card));
        // The body is the window and not its content, so that the tab switches the whole list.
        tabs.AddTab(TaskPopupTabHeader.Build(headers, "popup_task_tab_storylines", "paw", SelectStorylinesTab), new(storylineList.Window));
    }

    private void ShowStorylines()
    {
        // A storyline at 0 is left out, whether it was never begun or has just completed a
        // section: with an interval of 5, the fifth step takes it off the list until the next one.
        storylineList.Show(
            from storyline in ServiceManager.GetService<ConfigWrapper>().Rows<StorylinesTemplate>()
            let progress = ProgressOf(storyline)
            where progress > 0
            select (storyline, progress));
        // Has to follow Show, since IsEmpty counts the banners made there. Without storylines
        // there is nothing to switch to, so the headers go.
        headers.Card.Active = !storylineList.IsEmpty;
    }

    /// <summary>In its present section.</summary>
    private static int ProgressOf(StorylinesTemplate storyline)
    {
        Account.GetStorylineProgress(storyline.Id, out _, out var progress);
        return progress;
    }
}
