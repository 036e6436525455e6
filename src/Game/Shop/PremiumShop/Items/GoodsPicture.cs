namespace Pelorin.UI.Popups.PremiumShop;

/// <summary>The picture of a package. It is read beside the game and appears a moment later, so that the shop opens at once.</summary>
internal sealed class GoodsPicture : Component
{
    private Image image = null!;

    public static GoodsPicture Build(UiNode place)
    {
        var image = place.Add(new Image { KeepsAspect = true });
        return place.Add(new GoodsPicture { image = image });
    }

    /// <param name="name">Where empty, the package has no picture of its own.</param>
    public void Show(string name)
    {
        Node.Active = name.Length > 0;
        if (Node.Active)
        {
            image.Alpha = 0;
            Runtime.Platform.Assets.Load<Sprite>("Sprites/" + name, Appear);
        }
    }

    private void Appear(Sprite? sprite)
    {
        if (IsAlive)
        {
            image.Sprite = sprite;
            image.FadeTo(1, 0.12f);
        }
    }
}
