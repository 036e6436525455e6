namespace Pelorin.BubbleMinigame;

/// <summary>Something that the level asks for, as far as the player has seen it done. The rules are always ahead of that.</summary>
public abstract class BaseObjective(ObjectiveProgress progress)
{
    /// <summary>Raised with what is left, or with the score.</summary>
    public event Action<int>? OnCountChange;

    public ObjectiveDataForConfig Data => progress.Data;

    protected ObjectiveProgress Progress => progress;

    protected void TellOfCount(int count) => OnCountChange?.Invoke(count);
}
