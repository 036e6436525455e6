using System.Collections;

namespace Pelorin.UI.MainUI;

/// <summary>The shelf below the clinic: what there is to do, how far the stars go, and the way into the next level.</summary>
public sealed partial class QuestBoard : Component
{
    private IReadOnlyList<PlayButton> playButtons = [];
    private TaskService tasks = null!;
    private Routine? choice;

    public event Action? OnPlayButtonClicked;

    /// <summary>The one that was just won is in the account already, but counts only once it has landed.</summary>
    private int Stars => Account.GetPlayerStars() - (IsNewStarMissing ? 1 : 0);

    /// <summary>A star is on its way to the shelf, a cutscene that has just called it back is not quite over, or a lesson is due.</summary>
    private bool IsBusy => MovingStarSequenceIsActive || CmdListService.CutsceneIsRunning || Tutorial.IsAboutToBegin;

    private static PlayerAccountService Account => ServiceManager.GetService<PlayerAccountService>();

    private static PLPopupService Popups => ServiceManager.GetService<PLPopupService>();

    private static TutorialService Tutorial => ServiceManager.GetService<TutorialService>();

    public void SetPlayButtonInteractable(bool isInteractable)
    {
        foreach (var button in playButtons)
        {
            button.Button.Interactable = isInteractable;
        }
    }

    /// <summary>Harder levels can be told by the colour of their button.</summary>
    public void SetPlayButtonType(DifficultyEnum difficulty)
    {
        for (var i = 0; i < playButtons.Count; i++)
        {
            playButtons[i].Node.Active = i == (int)difficulty;
        }
    }

    public void SetPlayButonText(string text)
    {
        foreach (var button in playButtons)
        {
            button.LevelText.Text = LocaUtilities.GetTranslationFormated("ui_play_level", text);
        }
    }

    /// <summary>Shows how far the stars go towards the cheapest task.</summary>
    public void UpdateStarIcon(bool animateStarFill)
    {
        var hasGoal = tasks.CanPlayerAffordAnyCurrentTasks() && !Popups.HasOpenOrPendingPopups();
        animator.SetTrigger(hasGoal ? "Idle" : "Nothing");
        ShowCheapest(tasks.AvailableTasks);
        if (animateStarFill)
        {
            var fill = starFillImage.FillAmount;
            starFillImage.FillAmount = 0;
            starFillImage.FillTo(fill, 1);
        }
    }

    /// <summary>The end of a cutscene tells what comes next, when the one that plays, and those that led to it, are still on offer.</summary>
    public void ShowNewTasks(IEnumerable<Task> newTasks)
    {
        var played = Account.GetFinishedCutscenes().Append(Account.GetStartedCutscene());
        ShowCheapest(tasks.AvailableTasks.ExceptBy(played, static task => task.Id).Union(newTasks));
    }

    protected override void Created()
    {
        foreach (var button in playButtons)
        {
            button.Button.Clicked += () => Choose(OnPlayButtonClicked);
        }

        SetPlayButtonType(DifficultyEnum.Normal);
    }

    /// <summary>Popups may still close, and stars fly, when the clinic's services have left already: the board keeps those it needs.</summary>
    protected override void Started()
    {
        tasks = ServiceManager.GetService<TaskService>();
        camera = ServiceManager.GetService<OverworldCameraService>();
        sideMenu = ServiceManager.GetService<SideMenuService>();
        Account.OnPlayerStarChangedWithoutValue += SetStarIcon;
        Popups.PopupOpened += PopupsChanged;
        Popups.PopupClosed += PopupsChanged;
        tasks.OnTasksCreated += SetStarIcon;
        ShowNextLevel();
        SetStarIcon();
    }

    protected override void Destroyed()
    {
        Account.OnPlayerStarChangedWithoutValue -= SetStarIcon;
        Popups.PopupOpened -= PopupsChanged;
        Popups.PopupClosed -= PopupsChanged;
    }

    private void ShowAllTasks() => Choose(OnQuestButtonClicked);

    /// <summary>A tap that comes too early is kept, the last one if there are several, but not into a level, and not past a lesson.</summary>
    private void Choose(Action? answer)
    {
        choice?.Stop();
        if (IsBusy)
        {
            choice = Run(AnswerLater(answer));
        }
        else
        {
            answer?.Invoke();
        }
    }

    private IEnumerator AnswerLater(Action? answer)
    {
        yield return Wait.While(() => IsBusy);
        if (!LoadingScreenService.CoversGame && !Popups.HasOpenOrPendingPopups() && !Tutorial.TutorialRunning)
        {
            answer?.Invoke();

            // It comes later, but the player has asked for it.
            Popups.GetActivePopups().ForEach(static popup => popup.IsExpected = true);
        }
    }

    /// <summary>Says where the player can go on, too: Play beckons while there is nothing else to do.</summary>
    private void SetStarIcon()
    {
        UpdateStarIcon(animateStarFill: false);
        var beckons = !tasks.CanPlayerAffordAnyCurrentTasks() && !Popups.HasOpenOrPendingPopups();
        foreach (var button in playButtons)
        {
            button.UpdatePlayButton(beckons);
        }
    }

    /// <summary>One of them may tell of the levels that come after the last.</summary>
    private void PopupsChanged(PopupBase popup)
    {
        ShowNextLevel();
        SetStarIcon();
    }

    private void ShowNextLevel()
    {
        var sheets = ServiceManager.GetService<ConfigWrapper>();
        if (Account.GetAvailableLevels() is [var level, ..] && sheets.GetObjectiveTemplateBasedOnLevelId(level) is { } row)
        {
            SetPlayButtonType(row.Difficulty);
            SetPlayButonText($"{ReplayLevels.NumberOf(row.LevelId)}");
        }
    }
}
