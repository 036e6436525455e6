namespace Pelorin.Tutorial;

/// <summary>What the pointing hand shows.</summary>
public enum GestureType
{
    None = 0,
    Tap = 1,
    Swipe = 2,
}
