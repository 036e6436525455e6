namespace Pelorin.Tweens;

/// <summary>Moves the letters of a text, each a little later than the one before.</summary>
public abstract class TextTweener : ObjectTweener
{
    public float DelayBetweenLetters { get; init; } = 0.1f;

    /// <summary>None leaves the letter as it is; its turn passes all the same.</summary>
    protected abstract Tween CreateTween(LetterPose letter, bool isVisible);

    protected sealed override Tween CreateTween()
    {
        var sequence = new Sequence(Node);
        var label = Node.Get<Label>();
        for (var i = 0; i < label?.LetterCount; i++)
        {
            sequence.Insert(i * DelayBetweenLetters, CreateTween(label.PoseOf(i), label.IsVisible(i)));
        }

        return sequence;
    }
}
