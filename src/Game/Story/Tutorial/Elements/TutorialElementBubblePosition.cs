using Pelorin.BubbleMinigame.Rules;

namespace Pelorin.Tutorial.Element;

/// <summary>Points at the pieces on some cells.</summary>
public sealed class TutorialElementBubblePosition : TutorialElement
{
    public BubblePosition[] BubblePosition { get; set; } = [];
}
