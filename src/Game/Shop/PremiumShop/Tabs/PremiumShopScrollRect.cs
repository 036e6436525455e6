namespace Pelorin.UI.Popups.PremiumShop;

/// <summary>Lets a shelf be scrolled up and down, or drawn aside to see the next one, but never both at once.</summary>
public sealed class PremiumShopScrollRect : ScrollView
{
    public PremiumShopScrollRect()
    {
        Horizontal = true;
        DragBegan += pointer =>
        {
            var way = pointer.Position - pointer.PressPosition;
            Horizontal = MathF.Abs(way.X) > MathF.Abs(way.Y);
            Vertical = !Horizontal;
            EventBeginDrag?.Invoke();
        };
        DragEnded += _ =>
        {
            Horizontal = Vertical = true;
            EventEndDrag?.Invoke();
        };
    }

    public event Action? EventBeginDrag;

    public event Action? EventEndDrag;
}
