namespace Pelorin.Manager;

/// <summary>Fills the screen with a picture of the story. In a wide window its left and right edges go on to those of the window.</summary>
public sealed class ArtworkOverlayService : Component, IService
{
    private const string Folder = "Assets/Art/Artworks/";

    /// <summary>Wider than what any window leaves free.</summary>
    private const float SheetWidth = 6000;

    /// <summary>So far the sheets reach over the picture: edges between two pixels would let the clinic shine through.</summary>
    private const float Overlap = 2;

    private readonly Image leftSheet = new();
    private readonly Image rightSheet = new();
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
        picture.Add(new AspectFitter { Mode = AspectMode.InsideParent });
        picture.Add(new GroupAlpha { Alpha = 0 });
        var service = canvas.Add(new ArtworkOverlayService { ArtworkOverlayImage = picture.Add(new Image()) });
        AddSheet(picture, service.leftSheet, edge: 0);
        AddSheet(picture, service.rightSheet, edge: 1);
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

    private static void AddSheet(UiNode picture, Image sheet, float edge)
    {
        var node = new UiNode("sheet", picture)
        {
            AnchorMin = new(edge, 0),
            AnchorMax = new(edge, 1),
            Pivot = new(1 - edge, 0.5f),
            AnchoredPosition = new(edge == 0 ? Overlap : -Overlap, 0),
            SizeDelta = new(SheetWidth, 0),
        };
        node.Add(sheet);
    }

    private void Show(Sprite? picture)
    {
        ArtworkOverlayImage.Sprite = picture;
        ArtworkOverlayImage.Node.Get<GroupAlpha>()!.Alpha = 0;
        if (picture != null)
        {
            ArtworkOverlayImage.Node.Get<AspectFitter>()!.Ratio = picture.Size.X / picture.Size.Y;
            leftSheet.Sprite = ColumnOf(picture, picture.Pixels.Min.X + 1);
            rightSheet.Sprite = ColumnOf(picture, picture.Pixels.Max.X - 2);
        }
    }

    private static Sprite ColumnOf(Sprite picture, float x) => new()
    {
        Name = picture.Name + " edge",
        Texture = picture.Texture,
        Pixels = new(x, picture.Pixels.Min.Y, 1, picture.Pixels.Height),
        Size = picture.Size,
        Trimmed = new(Vector2.Zero, picture.Size),
    };
}
