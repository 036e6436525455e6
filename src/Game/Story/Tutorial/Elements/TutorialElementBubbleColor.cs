using Pelorin.BubbleMinigame.Rules;

namespace Pelorin.Tutorial.Element;

/// <summary>Points at all pieces of a colour.</summary>
public sealed class TutorialElementBubbleColor : TutorialElement
{
    public BubbleColor Color { get; set; }
}
