namespace Vostrel.Quorvath.Utility.UI.Lists;

/// <summary>Makes the nodes of a list, and fills them again and again.</summary>
public interface IListElementGenerator
{
    UiNode CreateElement(object element, UiNode container);

    void UpdateElement(object element, UiNode node);
}

/// <summary>For elements of one type.</summary>
public interface IListElementGenerator<in T> : IListElementGenerator
{
    UiNode CreateElement(T element, UiNode container);

    void UpdateElement(T element, UiNode node);

    UiNode IListElementGenerator.CreateElement(object element, UiNode container) => CreateElement((T)element, container);

    void IListElementGenerator.UpdateElement(object element, UiNode node) => UpdateElement((T)element, node);
}

/// <summary>A component that shows one element of a list, and later others.</summary>
public interface IListElement<in T>
{
    void Display(T data);
}
