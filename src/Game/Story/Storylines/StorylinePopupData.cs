namespace Pelorin.UI.Popups;

/// <summary>A step of a storyline.</summary>
/// <param name="EventClosed">Called once the player has closed the popup.</param>
public sealed record StorylinePopupData(
    StorylinesTemplate Storyline, int OldSection, int OldProgress, int Section, int Progress, Action? EventClosed) : IPopupData;
