namespace Vostrel.Engine.Interface;

public enum AspectMode
{
    HeightFollowsWidth,
    WidthFollowsHeight,

    /// <summary>As large as fits into the parent.</summary>
    InsideParent,

    /// <summary>As small as hides the parent.</summary>
    AroundParent,
}
