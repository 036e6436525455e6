using System.Collections;

namespace Vostrel.Quorvath.Utility.UI.Lists;

/// <summary>Says where each element of a list lies and how large the whole is, counted from the upper left corner: what lies lower has a smaller y.</summary>
public interface IListLayoutController
{
    Rectangle GetElementArea(object element, IList list, int index);

    Vector2 GetListSize(IList list);

    /// <summary>Elements may have another size than when they were last asked for.</summary>
    void ForgetSizes()
    {
    }
}
