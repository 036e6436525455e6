namespace Pelorin.Tutorial.Element;

/// <summary>Points at a control.</summary>
public sealed class TutorialElementUI : TutorialElement
{
    public TutorialElementUIType Type { get; set; }
}
