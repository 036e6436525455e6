namespace Pelorin.Tutorial.Element;

/// <summary>Points at all pieces of a kind and colour.</summary>
public sealed class TutorialElementBubbleTypeWithColor : BoardElement
{
    public BubbleTypeWithColor BubbleTypeWithColor { get; set; }

    protected override bool IsMeant(Bubble piece) => piece.BubbleTypeWithColor == BubbleTypeWithColor;
}
