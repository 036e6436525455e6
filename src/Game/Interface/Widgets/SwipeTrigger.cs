namespace Assets.Scripts.UI;

/// <summary>Where a swipe leads: to the right lies the next page, to the left the one before.</summary>
public enum SwipeTrigger
{
    None,
    Left,
    Right,
    Up,
    Down,
}
