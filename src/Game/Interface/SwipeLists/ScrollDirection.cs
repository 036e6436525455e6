namespace Vostrel.Ui.Lists;

/// <summary>Where the later cells of a swipe list lie: to the right or below, or the other way round.</summary>
public enum ScrollDirection
{
    Forward = 0,
    Backwards = 1,
}
