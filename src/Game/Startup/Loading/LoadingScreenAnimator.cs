namespace Pelorin.Manager;

/// <summary>Lets soap bubbles rise while the player waits, each time on another way and in another colour.</summary>
public sealed partial class LoadingScreenAnimator : Component
{
    private const string EndTrigger = "TransitionEnd";

    private readonly AnimationMachine animator = new();
    private readonly Image image = new();
    private readonly Image backImage = new();
    private int transitionIndex;
    private int colorIndex;
    private bool endWasTriggered;

    public bool LoadingAnimationRunning { get; private set; } = true;

    public bool FirstTimeFilled { get; private set; }

    public void TriggerLoadingAnimationStart()
    {
        LoadingAnimationRunning = true;
        FirstTimeFilled = false;
        DrawTransition();
        animator.SetTrigger($"Transition{transitionIndex}");
    }

    /// <summary>The way that has begun is the last one.</summary>
    public void TriggerLoadingAnimationEnd()
    {
        endWasTriggered = true;
        LoadingAnimationRunning = true;
        FirstTimeFilled = false;
    }

    protected override void Activated()
    {
        backImage.Enabled = false;
        endWasTriggered = false;
        TriggerLoadingAnimationStart();
    }

    /// <summary>The bubble has arrived. A second one follows from now on, until the end.</summary>
    private void ScreenFilled()
    {
        FirstTimeFilled = true;
        backImage.Enabled = !endWasTriggered;
        backImage.Color = Colors[colorIndex];
        if (endWasTriggered)
        {
            DrawTransition();
        }

        animator.SetTrigger(endWasTriggered ? EndTrigger : $"Transition{transitionIndex}");
    }

    private void SwapColor() => image.Color = Colors[colorIndex];

    private void ScreenFilledEnd() => LoadingAnimationRunning = endWasTriggered = false;

    private void DrawTransition()
    {
        transitionIndex = DrawAnother(transitionIndex, animator.ClipCount);
        colorIndex = DrawAnother(colorIndex, Colors.Length);
    }

    /// <summary>The last one is never drawn: among the ways it is the end.</summary>
    private static int DrawAnother(int current, int count)
    {
        if (count < 3)
        {
            return current;
        }

        var next = Runtime.Random.Range(0, count - 2);
        return next < current ? next : next + 1;
    }
}
