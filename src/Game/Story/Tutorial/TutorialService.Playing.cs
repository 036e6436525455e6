/*
 * Runs a chosen lesson from waiting to clean-up. Begin marks it as current and starts Play, which
 * waits for a quiet moment, darkens the game and hands the elements one by one to Show. Show keeps
 * an element highlighted while it is within reach, and steps aside or gives up when it isn't.
 * EndTutorial saves a finished lesson, and both endings pass through Abandon, which clears
 * CurrentTutorial, currentElement and IsAside. Abandon can also come from a scene change in
 * mid-lesson, so the routines must bear being stopped at any yield.
 */
using System.Collections;

namespace Pelorin.Manager;

/// <summary>
/// Plays a lesson. The player must never be stuck in one: what can't be shown is left out, and where something has come in
/// between, the lesson steps aside until it is over.
/// </summary>
public sealed partial class TutorialService
{
    private const float FadeSeconds = 0.5f;

    /// <summary>A popup that a step has asked for may take as long to open.</summary>
    private const float SecondsUntilStepAside = 1;

    /// <summary>
    /// Counted from the same moment as SecondsUntilStepAside, so about 5 seconds of light lie
    /// between the two.
    /// </summary>
    private const float SecondsUntilGivenUp = 6;

    /// <summary>The lesson by which the makers know that a player has come to stay.</summary>
    private const int LastLessonOfBeginners = 3;

    /// <summary>
    /// Null until the first element's turn, which is how IsAboutToBegin knows that nothing has been
    /// shown. After that it keeps the latest element until Abandon.
    /// </summary>
    private TutorialElement? currentElement;

    private static BubbleService Board => ServiceManager.GetService<BubbleService>();

    private static PLPopupService Popups => ServiceManager.GetService<PLPopupService>();

    public void StartLevelTutorial(TutorialStepsTemplate tutorialSteps)
    {
        ServiceManager.GetService<InterfaceService>().UpdateColorbangBarForTutorial(tutorialSteps.ColorBangSliderValue);
        // Gets the same value as the bar above, so that the meter shown and the count behind it
        // agree.
        ServiceManager.GetService<PowerupService>().UpdateDestroyedBubblesForColorBang(tutorialSteps.ColorBangSliderValue);
        // Set before the loop, so a button that asks during its Setup finds this lesson's list.
        // Abandon leaves it alone; OnBeforeSceneChanged empties it.
        InfiniteBoosters = tutorialSteps.InfiniteBoosterUse;
        foreach (var button in ServiceManager.GetService<InterfaceService>().BoosterButtons)
        {
            button.Setup(isLastChance: false);
        }

        Begin(tutorialSteps, static () => !ServiceManager.GetService<GameService>().IsAtRest, isLevelTutorial: true);
    }

    public void StartEnvironmentTutorial(TutorialStepsTemplate tutorialSteps) => Begin(
        tutorialSteps,
        static () => QuestBoard.IsStarDue,
        isLevelTutorial: false);

    /// <summary>Tells the statistics how far the player came.</summary>
    public void LogTutorial(int tutorialnumber, int tutorialstep, string tutorialName) =>
        ServiceManager.FindService<PLGameStatsService>()?.LoggingHandler.LogTutorial(
            tutorialnumber,
            tutorialName,
            tutorialstep,
            Account.GetUserMaxLevel(),
            Account.GetPlayerCoins(),
            Account.GetPlayerDiamonds(),
            forced: false);

    private void Begin(TutorialStepsTemplate lesson, Func<bool> mustWait, bool isLevelTutorial)
    {
        // Set before the routine starts, so TutorialRunning is true at once and CheckForTutorial
        // won't choose a second lesson during the wait.
        CurrentTutorial = lesson;
        // Null allows every gesture until the first element sets its own.
        CurrentlyAllowedGesture = null;
        IsAside = true;
        Run(Play(lesson, mustWait, isLevelTutorial));
    }

    private IEnumerator Play(TutorialStepsTemplate lesson, Func<bool> mustWait, bool isLevelTutorial)
    {
        try
        {
            // All the obstacles must be absent in the same check; one that comes back prolongs the
            // wait.
            yield return Wait.While(() => mustWait() || LoadingScreenService.CoversGame || Popups.HasOpenOrPendingPopups());
            // Set directly because the fade follows below; the first StepAside(false) then finds
            // nothing to change.
            IsAside = false;
            if (isLevelTutorial)
            {
                // Its button lies in the dark from now on, and with a booster in hand no powerups combine.
                ServiceManager.GetService<BoosterService>().PutAway();
            }

            FadeOut(FadeSeconds, blocking: true);
            foreach (var element in lesson.TutorialElementConfig)
            {
                if (isLevelTutorial)
                {
                    // Setup should look at a board at rest, not at pieces that are about to be
                    // elsewhere.
                    yield return Wait.While(Board.IsAnyBubbleMoving);
                }

                // Set before Setup, so that Abandon can also give up an element whose Setup fails
                // midway.
                currentElement = element;
                if (!element.Setup())
                {
                    Log.Warning($"Lesson \"{lesson.Identifier}\" has nothing to point at for {element.GetType().Name}.");
                    continue;
                }

                var step = Run(Show(element));
                yield return step;
                // A step that was stopped or failed ends the whole lesson without saving it, and
                // the finally block clears up what is left.
                if (!step.IsCompleted)
                {
                    yield break;
                }
            }

            // What the player has set off is worth seeing in full light.
            FadeIn(FadeSeconds);
            if (isLevelTutorial)
            {
                // The lesson still counts as running here, so it is saved and reported only when
                // the effects are over.
                yield return Wait.While(static () => Board.IsAnyBubbleMoving()
                    || ServiceManager.GetService<PowerupService>().PowerupIsActive
                    || ServiceManager.GetService<BoosterService>().AnyBoosterActive);
            }

            EndTutorial(lesson);
        }
        finally
        {
            // Whatever went wrong: the player goes on without the lesson, which comes again another time.
            if (CurrentTutorial == lesson)
            {
                Abandon();
            }
        }
    }

    private IEnumerator Show(TutorialElement element)
    {
        CurrentlyAllowedGesture = element.AllowedGestures;
        var isShown = false;
        var reachedAt = Clock.SeenNow;
        while (element.IsActive)
        {
            // Acts only on a change, so highlight and hand aren't set up anew in each frame.
            if (isShown != element.IsWithinReach)
            {
                isShown = !isShown;
                if (isShown)
                {
                    Highlight(element);
                }
                else
                {
                    Unhighlight(element);
                }
            }

            // Moves with the clock while the element is shown and stands still once it is lost.
            // Lost at second 10, it gives 1.2 at 11.2, which steps aside, and 6.1 at 16.1, which
            // gives up unless a popup is open or pending. An element never reached counts from the
            // start of Show.
            reachedAt = isShown ? Clock.SeenNow : reachedAt;
            var unreachable = Clock.SeenNow - reachedAt;
            StepAside(unreachable > SecondsUntilStepAside);
            if (unreachable > SecondsUntilGivenUp && !Popups.HasOpenOrPendingPopups())
            {
                Abandon();
                yield break;
            }

            yield return null;
        }

        // If the element was finished while the lesson stood aside, the dark returns for what
        // follows.
        StepAside(false);
        // Also runs when the element isn't shown, so RemoveHighlight must bear a call without a
        // highlight.
        Unhighlight(element);
    }

    private void StepAside(bool aside)
    {
        // Show calls this in each frame; without the check the fade would start over each time and
        // never get far.
        if (aside == IsAside)
        {
            return;
        }

        IsAside = aside;
        if (aside)
        {
            FadeIn(FadeSeconds);
        }
        else
        {
            FadeOut(FadeSeconds, blocking: true);
        }
    }

    private void Highlight(TutorialElement element)
    {
        // Enter would still press the button that was tapped last, which may now lie in the dark.
        Runtime.Focus.Set(null);
        element.AddHighlight();
        ShowGesture(element);
        // HighlightedObjects must hold at least one entry once AddHighlight has run; its first is
        // the target of the rays and of a tap.
        Screen.SetParticles(element.HighlightedObjects[0], new(element.GestureOffset.X, element.GestureOffset.Y));
    }

    private void Unhighlight(TutorialElement element)
    {
        element.RemoveHighlight();
        Screen.Hand.Hide();
        Screen.StopParticles();
    }

    /// <summary>
    /// A gesture that is neither tap nor swipe shows no hand, and a swipe without its two ends is
    /// only logged, so the lesson goes on.
    /// </summary>
    private void ShowGesture(TutorialElement element)
    {
        if (element.Gesture == GestureType.Tap)
        {
            Screen.Hand.SetupTap(element.HighlightedObjects[0], new(element.GestureOffset.X, element.GestureOffset.Y), element.MirrorGesture);
        }
        else if (element.Gesture == GestureType.Swipe && element.GetSwipeObjects() is var (from, to))
        {
            Screen.Hand.SetupSwipe(from, to);
        }
        else if (element.Gesture == GestureType.Swipe)
        {
            Log.Error($"TutorialId: {CurrentTutorial?.Identifier} cant find swipe Objects");
        }
    }

    private void EndTutorial(TutorialStepsTemplate lesson)
    {
        // CheckForTutorial passes over the ids in this list, so from here on the lesson doesn't
        // come again by itself.
        Account.SetFinishedTutorialParts([.. Account.GetFinishedTutorialParts(), lesson.Id]);
        LogTutorial(lesson.Id, 0, lesson.Identifier);
        if (lesson.Id == LastLessonOfBeginners)
        {
            ServiceManager.GetService<AdjustService>().SendTutorialCompleted();
        }

        // Comes before the event, so that a listener finds no lesson running and may start one. In
        // the other order StopRoutines would stop that new lesson too.
        Abandon();
        OnTutorialComplete?.Invoke();
    }

    /// <summary>Leaves the lesson where it is. Nothing is saved.</summary>
    private void Abandon()
    {
        if (CurrentTutorial is not { } lesson)
        {
            return;
        }

        // Cleared first: a call that comes back here during the clean-up finds no lesson and
        // returns.
        CurrentTutorial = null;
        IsAside = false;
        if (currentElement is { } element)
        {
            currentElement = null;
            element.GiveUp();
            Unhighlight(element);
        }

        // The elements belong to the lesson's template and are used again on the next try, so each
        // drops what it learned, even those not reached.
        foreach (var learned in lesson.TutorialElementConfig)
        {
            learned.Forget();
        }

        // Reads the field, not the Screen property, which would build a whole screen just to fade
        // it.
        screen?.Overlay.FadeIn(FadeSeconds);
        // Comes last, since the routines that it stops may include the one that called Abandon.
        StopRoutines();
    }
}
