namespace Pelorin.Tutorial.Element;

/// <summary>One thing that a lesson points at, until the player has done what it asks.</summary>
public abstract class TutorialElement;
