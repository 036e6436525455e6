namespace Pelorin.BubbleMinigame.Rules;

/// <summary>A reason why a level can't be played.</summary>
public readonly record struct LevelProblem(string Text, BubblePosition? Cell = null)
{
    public override string ToString() => Cell is { } cell ? $"{Text} ({cell})" : Text;
}
