using System.Text.Json.Serialization;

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

    /// <summary>The player has not yet done what it asks.</summary>
    [JsonIgnore]
    public bool IsActive { get; private set; }

    /// <summary>The first one is what the hand points at.</summary>
    [JsonIgnore]
    public IReadOnlyList<Node> HighlightedObjects { get; private set; } = [];

    /// <summary>At least one of them can be used now.</summary>
    [JsonIgnore]
    public abstract bool IsWithinReach { get; }

    /// <summary>Finds what to point at, and begins to wait for the player. False if there is nothing, or nothing to wait for.</summary>
    public bool Setup()
    {
        HighlightedObjects = FindObjects();
        if (HighlightedObjects.Count == 0 || Condition == null)
        {
            return false;
        }

        Condition.OnConditionMet -= ConditionMet;
        Condition.OnConditionMet += ConditionMet;
        IsActive = true;
        Condition.Setup();
        return true;
    }

    /// <summary>Lifts it out of the dark.</summary>
    public abstract void AddHighlight();

    public abstract void RemoveHighlight();

    /// <summary>Two things, the first of which is to be swiped onto the second; none if they don't touch.</summary>
    public virtual (Node From, Node To)? GetSwipeObjects() => null;

    /// <summary>Waits for the player no longer.</summary>
    public void GiveUp()
    {
        IsActive = false;
        Condition?.GiveUp();
    }

    /// <summary>The lesson is over. What it pointed at must not stay in memory when its scene has gone.</summary>
    public virtual void Forget() => HighlightedObjects = [];

    protected abstract IReadOnlyList<Node> FindObjects();

    private void ConditionMet() => IsActive = false;
}
