using System.Collections;

namespace Pelorin.BubbleMinigame;

/// <summary>Explains what is new in a level, once the player sees it.</summary>
public sealed partial class InterfaceService
{
    private bool introductionIsOver;

    /// <summary>The player can begin.</summary>
    public event Action? OnTutorialPopupClosed;

    /// <summary>The level explains something that the player has not been told yet.</summary>
    public bool HasNewIntroduction => Level.TutorialPopupData is { Identifier: { Length: > 0 } lesson, Pages: > 0 }
        && !Account.GetTutorialIdentifiers().Contains(lesson);

    /// <summary>No introduction stands before the board any more.</summary>
    public bool IsTutorialPopupFinished() => introductionIsOver || !Level.LevelHasTutorial();

    public void TutorialPopupClosed()
    {
        introductionIsOver = true;
        OnTutorialPopupClosed?.Invoke();
    }

    private void IntroduceLevel()
    {
        ServiceManager.GetService<BubbleSpawnService>().OnSpawnFinish -= IntroduceLevel;
        if (Level.LevelHasTutorial())
        {
            Run(IntroduceAtRest());
        }
    }

    private IEnumerator IntroduceAtRest()
    {
        yield return Wait.While(() => ServiceManager.GetService<BubbleService>().IsAnyBubbleMoving());
        if (HasNewIntroduction)
        {
            ServiceManager.GetService<PLPopupService>()
                .EnqueuePopup<TutorialPopup, TutorialPopupData>(new() { TutorialData = Level.TutorialPopupData });
        }
        else
        {
            TutorialPopupClosed();
        }
    }
}
