namespace Vostrel.Engine.Interface;

/// <summary>A component that has a say in the layout of its node, which is worked out anew when it comes.</summary>
public abstract class LayoutPart : Component
{
    protected internal override void Activated() => MarkForLayout();

    /// <summary>For the setters of all that the layout depends on.</summary>
    protected void Change<T>(ref T field, T value)
    {
        if (!EqualityComparer<T>.Default.Equals(field, value))
        {
            field = value;
            if (IsActive)
            {
                MarkForLayout();
            }
        }
    }

    private protected void MarkForLayout() => ((UiNode)Node).MarkForLayout();
}
