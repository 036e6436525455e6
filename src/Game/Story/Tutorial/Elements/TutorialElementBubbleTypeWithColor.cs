using Pelorin.BubbleMinigame.Rules;

namespace Pelorin.Tutorial.Element;

/// <summary>Points at all pieces of a kind and colour.</summary>
public sealed class TutorialElementBubbleTypeWithColor : TutorialElement
{
    public BubbleTypeWithColor BubbleTypeWithColor { get; set; }
}
