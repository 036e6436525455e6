namespace Vostrel.Quorvath.Utility.UI.Lists;

/// <summary>Builds every element after the same template, which puts a component onto it that shows the data.</summary>
public abstract class ComponentListElementGenerator<TData, TComponent>(Func<UiNode, TComponent> template)
    : Component, IListElementGenerator<TData>
    where TComponent : Component, IListElement<TData>
{
    public UiNode CreateElement(TData element, UiNode container)
    {
        var made = template(container);
        made.Display(element);
        return (UiNode)made.Node;
    }

    public void UpdateElement(TData element, UiNode node) => node.Get<TComponent>()!.Display(element);
}
