namespace Pelorin.BubbleMinigame.Rules;

/// <summary>Something in a level that can't be meant.</summary>
/// <param name="PreventsPlay">The game could not even show the level, or nobody could win it. Anything else only plays oddly.</param>
public readonly record struct LevelProblem(string Text, BubblePosition? Cell = null, bool PreventsPlay = false)
{
    public override string ToString() => Cell is { } cell ? $"{Text} ({cell})" : Text;
}
