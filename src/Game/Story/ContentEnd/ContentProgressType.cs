namespace Pelorin.Manager;

/// <summary>What the player hears about the end of the content. Each has a popup of its own name.</summary>
public enum ContentProgressType
{
    LastCutscene = 0,
    LastLevel = 1,
    NewLevel = 2,
}
