namespace Pelorin.Tutorial.Element;

/// <summary>Points at all pieces of a colour.</summary>
public sealed class TutorialElementBubbleColor : BoardElement
{
    public BubbleColor Color { get; set; }

    protected override bool IsMeant(Bubble piece) => piece.Color == Color;
}
