/*
 * Lays out a popup with one tab for tasks and one for storylines, and fills the latter.
 * BuildLayout makes the sections, and Initialize ties a header and a body to each tab, so it can
 * only run after BuildLayout. ShowStorylines builds the banners anew from the stored progress and
 * shows the tab headers only if there is a banner.
 */
using Pelorin.UI.Popups.Storylines;
using Pelorin.UI.TabSystem;
using Vostrel.Engine.Text;

namespace Pelorin.UI.Popups;

public sealed partial class TaskPopup
{
    private const float StorylineWidth = PopupFrame.Width - 112;

    private readonly TabController<TaskPopupTabHeader, TaskPopupTabBody> tabs = new();
    private readonly List<TaskListItem> items = [];
    private ChallengeStrip challengeStrip = null!;
    private Label titleText = null!;
    private Label noContentText = null!;
    private PopupSection headers = null!;
    private PopupSection taskList = null!;
    private PopupSection storylineList = null!;
    private Confetti confetti = null!;

    protected internal override void BuildLayout(PopupFrame frame)
    {
        titleText = frame.AddRibbon(ButtonColor.Teal);
        frame.AddCloseButton(OnClickClose);
        headers = frame.AddRow(spacing: 16);
        challengeStrip = new(frame);
        taskList = frame.AddColumn(spacing: 20);
        storylineList = frame.AddColumn(spacing: 20);
        noContentText = frame.AddText();
        confetti = Confetti.Build(frame.AddLoose("confetti", null, new(0.5f, 0)));
    }

    protected override void Initialize()
    {
        // Both handlers are in place before the first tab is added, so that a change raised while
        // adding would reach headers and bodies too.
        tabs.EventTabChanged += tabs.SetHeadersOnChanged;
        tabs.EventTabChanged += tabs.SetBodiesOnChanged;
        tabs.AddTab(TaskPopupTabHeader.Build(headers, "popup_task_tab_tasks", "star", SelectTasksTab), new(taskList.Card));
        tabs.AddTab(TaskPopupTabHeader.Build(headers, "popup_task_tab_storylines", "paw", SelectStorylinesTab), new(storylineList.Card));
    }

    /// <summary>Those that the player has begun.</summary>
    private void ShowStorylines()
    {
        storylineList.Card.DestroyChildren();
        foreach (var storyline in ServiceManager.GetService<ConfigWrapper>().GetAllStorylines())
        {
            // Only the progress within the section counts: a stored 512 is section 2 with progress
            // 0, and gets no banner.
            Account.GetStorylineProgress(storyline.Id, out _, out var progress);
            if (progress > 0)
            {
                StorylineBanner.Build(storylineList.Card, storyline, StorylineWidth).UpdateDisplay(progress);
            }
        }

        // Without banners the second tab would be empty, so the whole row of headers is hidden,
        // not just one of them.
        headers.Card.Active = storylineList.Card.Children.Count > 0;
    }
}
