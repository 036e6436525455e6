/*
 * Lets a typed layout serve callers that know only the untyped interface, by casting the element
 * and the list before passing them to the typed methods.
 */
using System.Collections;

namespace Vostrel.Quorvath.Utility.UI.Lists;

/// <summary>For elements of one type.</summary>
public interface IListLayoutController<T> : IListLayoutController
{
    Rectangle GetElementArea(T element, IReadOnlyList<T> list, int index);

    Vector2 GetListSize(IReadOnlyList<T> list);

    /// <summary>
    /// An element of another type makes the cast throw.
    /// </summary>
    Rectangle IListLayoutController.GetElementArea(object element, IList list, int index) =>
        GetElementArea((T)element, CastingList<T>.Of(list), index);

    Vector2 IListLayoutController.GetListSize(IList list) => GetListSize(CastingList<T>.Of(list));
}
