namespace Vostrel.Ui.Lists;

/// <summary>A toggle that stands for a category.</summary>
public sealed class CategoryToggle : Toggle
{
    public string Category { get; set; } = "";

    public Rectangle Rectangle => ((UiNode)Node).Rectangle;
}
