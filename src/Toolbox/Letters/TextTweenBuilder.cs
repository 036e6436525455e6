/*
 * Builds one sequence per letter by inserting each module's tween at a running start time.
 */
namespace Pelorin.Tweens;

/// <summary>Takes each letter through a list of changes, one after another or together.</summary>
public sealed class TextTweenBuilder : TextTweener
{
    public IReadOnlyList<CharacterTweenModule> CharacterModules { get; init; } = [];

    protected override Tween CreateTween(LetterPose letter, bool isVisible)
    {
        var sequence = new Sequence(Node);
        var start = 0f;
        var previousSeconds = 0f;
        foreach (var module in CharacterModules)
        {
            var tween = module.CreateCharacterTween(letter);
            // Skipped before the times change, so the next module waits for the last tween that
            // was inserted.
            if (!tween.IsActive)
            {
                continue;
            }

            if (module.WaitForPrevious)
            {
                // After waiting tweens of 1 and 2 seconds, which start at 0 and 1, one that does
                // not wait starts at 1 too.
                start += previousSeconds;
            }

            previousSeconds = tween.Seconds;
            sequence.Insert(start, tween);
        }

        return sequence;
    }
}
