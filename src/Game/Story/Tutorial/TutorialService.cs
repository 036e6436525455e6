namespace Pelorin.Manager;

/// <summary>
/// Teaches by doing: points at something, waits until the player has used it, and goes on. Lessons are rows of the
/// sheet TutorialSteps; levels name theirs, those of the clinic follow a level or cutscene.
/// </summary>
public sealed partial class TutorialService : Component, IService, IUpdating
{
    private TutorialScreen? screen;

    /// <summary>A lesson has been learned.</summary>
    public event Action? OnTutorialComplete;

    /// <summary>The player has pressed the pointer, wherever it was.</summary>
    public event Action? OnClick;

    /// <summary>From the moment in which a lesson is chosen, although the player may see it only later.</summary>
    public bool TutorialRunning => CurrentTutorial != null;

    /// <summary>The lesson waits until the player can see it, or until something is over that has come in between.</summary>
    public bool IsAside { get; private set; }

    /// <summary>The lesson has been chosen, but the player has not seen anything of it yet.</summary>
    public bool IsAboutToBegin => IsAside && currentElement == null;

    public TutorialStepsTemplate? CurrentTutorial { get; private set; }

    /// <summary>What the player may do with the pieces of the board meanwhile; none set means everything.</summary>
    public IReadOnlyList<GestureType>? CurrentlyAllowedGesture { get; private set; }

    /// <summary>Boosters that the running lesson gives for free.</summary>
    public IReadOnlyList<BoosterType> InfiniteBoosters { get; private set; } = [];

    /// <summary>The question whether to close the game is not to be asked now.</summary>
    public bool DisableCloseGamePopup => false;

    private static PlayerAccountService Account => ServiceManager.GetService<PlayerAccountService>();

    private TutorialScreen Screen => screen ??= TutorialScreen.Build(Node);

    public bool Allows(GestureType gesture) => !TutorialRunning || CurrentlyAllowedGesture?.Contains(gesture) != false;

    /// <summary>The lesson points at something else.</summary>
    public bool LeavesInTheDark(Control control) =>
        currentElement is { IsActive: true, IsWithinReach: true }
        && control.Node.GetInAncestors<HighlightableUIElement>() is not { IsHighlighted: true };

    /// <summary>The controls of that kind that can be seen.</summary>
    public IReadOnlyList<HighlightableUIElement> GetHighlightableUIElement(TutorialElementUIType uiType)
    {
        var found = new List<HighlightableUIElement>();
        foreach (var control in Runtime.Active<HighlightableUIElement>())
        {
            if (control.Type == uiType)
            {
                found.Add(control);
            }
        }

        return found;
    }

    public void OnBeforeSceneChanged()
    {
        Abandon();
        InfiniteBoosters = [];
    }

    /// <summary>Also comes with every new room of the clinic.</summary>
    public void OnAfterSceneChanged()
    {
        Abandon();
        CheckForTutorial();
    }

    void IUpdating.Update()
    {
        if (Runtime.Input.Primary.WentDown)
        {
            OnClick?.Invoke();
        }
    }
}
