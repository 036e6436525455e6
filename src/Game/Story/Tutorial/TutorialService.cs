using System.Collections;
using Pelorin.BubbleMinigame.Rules;
using Pelorin.Tutorial;

namespace Pelorin.Manager;

public sealed class TutorialService : Component, IInitializeableService
{
    public bool IsInitialized { get; private set; }

    public int Priority => (int)GameInitializingPriorities.ConfigService;

    public bool TutorialRunning => false;

    /// <summary>What the player may do with the pieces in the running lesson; all if there is none.</summary>
    public IReadOnlyList<GestureType> CurrentlyAllowedGesture => [];

    /// <summary>Boosters that the running lesson gives for free.</summary>
    public IReadOnlyList<BoosterType> InfiniteBoosters => [];

    public bool Allows(GestureType gesture) => CurrentlyAllowedGesture.Count == 0 || CurrentlyAllowedGesture.Contains(gesture);

    /// <summary>The question whether to close the game is not to be asked now.</summary>
    public bool DisableCloseGamePopup => false;

    /// <summary>Tells the statistics how far the player came.</summary>
    public void LogTutorial(int number, int step, string name)
    {
    }

    public IEnumerator Initialize()
    {
        IsInitialized = true;
        yield break;
    }
}
