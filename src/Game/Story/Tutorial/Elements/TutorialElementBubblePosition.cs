namespace Pelorin.Tutorial.Element;

/// <summary>Points at the pieces on some cells.</summary>
public sealed class TutorialElementBubblePosition : BoardElement
{
    public BubblePosition[] BubblePosition { get; set; } = [];

    protected override bool IsMeant(Bubble piece) => BubblePosition.Contains(piece.Position);
}
