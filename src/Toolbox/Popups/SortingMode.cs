namespace Pelorin.UI.Popups;

/// <summary>Where something lies, seen from the things that its popup is made of.</summary>
public enum SortingMode
{
    InFront = 0,
    Behind = 1,
}
