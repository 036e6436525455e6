namespace Pelorin.BubbleMinigame;

/// <summary>What draws the eye to a piece: it grows, wobbles and shrinks, on top of what its motion does to it.</summary>
public partial class Bubble
{
    private static readonly Property<Bubble, Vector2> SwellingProperty = new(b => b.Swelling, (b, value) => b.Swelling = value);

    private Vector2 swelling = Vector2.One;
    private Tween swell;

    private protected bool HasSize => swelling != Vector2.Zero;

    private Vector2 Swelling
    {
        get => swelling;
        set
        {
            swelling = value;
            Node.LocalScale = squash * swelling;
        }
    }

    /// <summary>Takes on one size after the other. Whatever it did before ends.</summary>
    private protected Sequence Swell(params ReadOnlySpan<SwellStep> steps)
    {
        swell.Kill();
        var sequence = new Sequence(Node);
        foreach (var step in steps)
        {
            sequence.Append(SwellTo(step));
        }

        swell = sequence;
        return sequence;
    }

    private Tween SwellTo(SwellStep step) => Tween.To(Node, this, SwellingProperty, step.Size, step.Seconds).SetEase(step.Ease);

    /// <summary>Has no size until it swells.</summary>
    private protected void Vanish() => Swelling = Vector2.Zero;

    /// <summary>Takes a knock and is as it was before.</summary>
    private protected Tween Wobble(Vector2 strength, float seconds, int vibrato = 10)
    {
        swell.Kill();
        Swelling = Vector2.One;
        return swell = Tween.Punch(Node, this, SwellingProperty, strength, seconds, vibrato);
    }
}

/// <summary>A size to grow or shrink to, and the seconds that it takes.</summary>
internal readonly record struct SwellStep(Vector2 Size, float Seconds, Ease Ease = default)
{
    public SwellStep(float size, float seconds, Ease ease = default)
        : this(new Vector2(size), seconds, ease)
    {
    }
}
