namespace Pelorin.BubbleMinigame.Rules;

/// <summary>An objective as it is written down; what the text holds depends on the kind.</summary>
public readonly record struct ObjectiveDataForConfig(ObjectiveType ObjectiveType, string ObjectiveData);
