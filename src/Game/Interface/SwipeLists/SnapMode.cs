namespace Vostrel.Ui.Lists;

/// <summary>Where a swipe list comes to rest.</summary>
public enum SnapMode
{
    NoSnap = 0,
    Item = 1,
    Page = 2,
}
