/*
 * Brings the dog in and out beside the board and passes on to it what happens there. Build makes
 * the nodes with the slide hidden; OnAllRegistered then ties the dog to the events of other
 * services, so those must be registered first. After that, events drive it: a started level raises
 * the slide, a lost or won game lowers it, and board events become moods, looks and hops.
 * isVisible tells where the slide is heading, not whether it has arrived, while slide.Active stays
 * true until the way down is over.
 */
namespace Pelorin.BubbleMinigame;

/// <summary>The dog beside the board, who takes part in everything. When it has left after a win, the end screen comes.</summary>
public sealed class AvatarService : Component, IService
{
    private const int BigGroup = 7;
    private const float Tilt = 8;
    private const float MoveSeconds = 0.45f;

    private UiNode slide = null!;
    private Dog dog = null!;
    /// <summary>
    /// The slide has one movement at a time: MoveTo kills the last one, so that leaving and
    /// returning don't pull against each other.
    /// </summary>
    private Tween move;
    private bool isVisible;

    /// <summary>It has gone, or was not there.</summary>
    public event Action? OnAvatarHideFinished;

    /// <summary>It sits higher in a wide window.</summary>
    private static float DepthBelowScreen => WideWindow.BoardScale > 1 ? 800 : 420;

    public static AvatarService Build(UiNode footer)
    {
        var place = LevelLook.Place(footer, "avatar", 950, 168, 300, 300);
        place.Add(new WidePlace(540, 560, 1.6f) { Angle = -Tilt });
        var slide = new UiNode("slide", place) { Active = false };
        Dog.BuildShadow(slide, new(520, 76), -284).LocalRotation = Tilt;
        var dog = Dog.Build(slide, 0.74f);
        ((UiNode)dog.Node).AnchoredPosition = new(0, -62);
        dog.Node.LocalRotation = Tilt;
        return place.Add(new AvatarService { slide = slide, dog = dog });
    }

    public void OnAllRegistered()
    {
        var game = ServiceManager.GetService<GameService>();
        game.LevelStarted += StartReappearAnimation;
        game.OnGameOverDetected += LeaveSadly;
        game.OnRefillDetected += AvatarRefill;
        game.OnGameWonAndConnectionsCleared += StartHideAnimation;
        game.EventShown += React;
        ServiceManager.GetService<ObjectiveService>().OnObjectiveFinished += CheckHappyState;
        ServiceManager.GetService<BubbleService>().OnBoughtRefilledActive += isActive =>
        {
            // Only false matters here. It brings back a dog that has left, and for one that is
            // still there StartReappearAnimation returns at once.
            if (!isActive)
            {
                StartReappearAnimation();
            }
        };
    }

    /// <summary>A dog that is not there has nothing to do, so its leaving is over at once.</summary>
    public void StartHideAnimation()
    {
        if (!isVisible)
        {
            OnAvatarHideFinished?.Invoke();
            return;
        }

        // Set before the movement rather than after it, so that a call to StartReappearAnimation
        // on the way down isn't turned away and can bring the dog back up.
        isVisible = false;
        MoveTo(-DepthBelowScreen, Ease.InBack).AddComplete(() =>
        {
            slide.Active = false;
            OnAvatarHideFinished?.Invoke();
        });
    }

    public void StartReappearAnimation()
    {
        if (isVisible)
        {
            return;
        }

        isVisible = true;
        // Chosen anew at each return, which also ends the sadness that LeaveSadly has set. It
        // comes before the slide wakes, because the dog shows its usual mood when it is activated.
        dog.UsualMood = ServiceManager.GetService<ObjectiveService>().FinishedObjectives > 0 ? DogMood.Happy : DogMood.Content;
        // A dog caught on its way down turns round where it is. Only a hidden one is first put
        // below the screen.
        if (!slide.Active)
        {
            slide.Active = true;
            slide.AnchoredPosition = new(0, -DepthBelowScreen);
        }

        MoveTo(0, Ease.OutBack);
    }

    private Tween MoveTo(float height, Ease ease)
    {
        move.Kill();
        return move = slide.MoveAnchoredYTo(height, MoveSeconds).SetEase(ease).IgnoreTimeScale();
    }

    private void LeaveSadly()
    {
        dog.UsualMood = DogMood.Sad;
        StartHideAnimation();
    }

    private void AvatarRefill()
    {
        dog.Bark();
        dog.Hop(16, times: 2);
    }

    private void CheckHappyState()
    {
        // The usual mood comes first: when the cheering ends after 1.6 seconds, the dog falls back
        // to it and stays happy.
        dog.UsualMood = DogMood.Happy;
        dog.Feel(DogMood.Cheering, 1.6f);
        dog.Hop(34, times: 2);
    }

    private void React(BoardEvent happened)
    {
        switch (happened.Kind)
        {
            // With a BigGroup of 7 the amount must reach 7 * 50 = 350. At 349 no case matches, and
            // the dog does nothing.
            case BoardEventKind.GroupScored when happened.Amount >= BigGroup * 50:
                dog.LookAt(happened.To.ToWorld());
                break;
            case BoardEventKind.PowerupTriggered or BoardEventKind.ColorCleared or BoardEventKind.FieldCleared:
                dog.Feel(DogMood.Cheering, 1);
                break;
            case BoardEventKind.PhaseBegan when happened.Amount == (int)LevelPhase.Cleared:
                dog.Feel(DogMood.Cheering, 2);
                dog.Hop(60, times: 2, seconds: 0.3f);
                break;
        }
    }
}
