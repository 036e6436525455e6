namespace Pelorin.Tutorial.Element;

/// <summary>Points at all pieces of a kind.</summary>
public sealed class TutorialElementBubbleType : BoardElement
{
    public BubbleType Type { get; set; }

    protected override bool IsMeant(Bubble piece) => piece.Type == Type;
}
