using System.Text.Json.Serialization;
using Pelorin.Tutorial.Condition;

namespace Pelorin.Tutorial.Element;

/// <summary>One thing that a lesson points at, until the player has done what it asks.</summary>
[JsonConverter(typeof(TutorialElementConverter))]
public abstract class TutorialElement
{
    public GestureType Gesture { get; set; }

    /// <summary>Ends the element when it is met.</summary>
    public ICondition? Condition { get; set; }

    /// <summary>What the board takes meanwhile; none set means everything.</summary>
    public GestureType[]? AllowedGestures { get; set; }

    /// <summary>The hand points from the other side.</summary>
    public bool MirrorGesture { get; set; }

    public GestureOffset GestureOffset { get; set; }
}
