using Pelorin.BubbleMinigame.Rules;

namespace Pelorin.Tutorial.Element;

/// <summary>Points at all pieces of a kind.</summary>
public sealed class TutorialElementBubbleType : TutorialElement
{
    public BubbleType Type { get; set; }
}
