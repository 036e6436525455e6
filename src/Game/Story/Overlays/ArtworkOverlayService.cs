namespace Pelorin.Manager;

/// <summary>Fills the screen with a picture of the story. Its edges go on to those of the window, whatever the shape of that.</summary>
public sealed class ArtworkOverlayService : Component, IService
{
    private const string Folder = "Assets/Art/Artworks/";

    /// <summary>More than what any window leaves free.</summary>
    private const float SheetLength = 6000;

    /// <summary>So far the sheets reach over the picture: edges between two pixels would let the clinic shine through.</summary>
    private const float Overlap = 2;

    private readonly Image leftSheet = new();
    private readonly Image rightSheet = new();
    private readonly Image upperSheet = new();
    private readonly Image lowerSheet = new();
    private Tween fade;
    private int request;

    /// <summary>The picture is seen in full.</summary>
    public event Action? ArtworkFadeInComplete;

    /// <summary>Nothing is left of it.</summary>
    public event Action? ArtworkFadeOutComplete;

    public Image ArtworkOverlayImage { get; init; } = null!;

    public static void Build(Node parent)
    {
        var canvas = new UiNode("artwork", parent);
        canvas.Add(new ScreenCanvas { Layer = Layer.OverworldInterface, Order = 2 });
        var picture = new UiNode("picture", canvas);
        picture.Add(new GroupAlpha { Alpha = 0 });
        var service = canvas.Add(new ArtworkOverlayService { ArtworkOverlayImage = picture.Add(new Image()) });
        AddSheet(picture, service.leftSheet, -Vector2.UnitX);
        AddSheet(picture, service.rightSheet, Vector2.UnitX);
        AddSheet(picture, service.upperSheet, Vector2.UnitY);
        AddSheet(picture, service.lowerSheet, -Vector2.UnitY);
    }

    /// <summary>Seen as soon as it is loaded, unless it was to go again before that.</summary>
    public void FadeIn(string assetName, float duration)
    {
        var thisRequest = ++request;
        ServiceManager.GetService<ResourceService>().LoadRessource<Sprite>(
            picture =>
            {
                if (thisRequest == request)
                {
                    fade.Kill();
                    Show(picture);
                    fade = ArtworkOverlayImage.Node.FadeTo(picture == null ? 0 : 1, duration).AddComplete(() => ArtworkFadeInComplete?.Invoke());
                }
            },
            $"{Folder}{assetName}");
    }

    public void FadeOut(float duration)
    {
        request++;
        fade.Kill();
        fade = ArtworkOverlayImage.Node.FadeTo(0, duration).AddComplete(() => ArtworkFadeOutComplete?.Invoke());
    }

    private static void AddSheet(UiNode picture, Image sheet, Vector2 side)
    {
        var node = new UiNode("sheet", picture)
        {
            AnchorMin = Vector2.Max(side, Vector2.Zero),
            AnchorMax = Vector2.Min(side, Vector2.Zero) + Vector2.One,
            Pivot = (Vector2.One - side) / 2,
            AnchoredPosition = -side * Overlap,
            SizeDelta = Vector2.Abs(side) * SheetLength,
        };
        node.Add(sheet);
    }

    private void Show(Sprite? picture)
    {
        ArtworkOverlayImage.Sprite = picture;
        ArtworkOverlayImage.Node.Get<GroupAlpha>()!.Alpha = 0;
        if (picture != null)
        {
            ((UiNode)ArtworkOverlayImage.Node).Size = picture.Size * Screen.SmallestSize.Y / picture.Size.Y;
            var (min, max, size) = (picture.Pixels.Min, picture.Pixels.Max, picture.Pixels.Size);
            leftSheet.Sprite = StripOf(picture, new(min.X + 1, min.Y, 1, size.Y));
            rightSheet.Sprite = StripOf(picture, new(max.X - 2, min.Y, 1, size.Y));
            upperSheet.Sprite = StripOf(picture, new(min.X, min.Y + 1, size.X, 1));
            lowerSheet.Sprite = StripOf(picture, new(min.X, max.Y - 2, size.X, 1));
        }
    }

    private static Sprite StripOf(Sprite picture, Rectangle pixels) => new()
    {
        Name = picture.Name + " edge",
        Texture = picture.Texture,
        Pixels = pixels,
        Size = picture.Size,
        Trimmed = new(Vector2.Zero, picture.Size),
    };
}
