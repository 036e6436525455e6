using Vostrel.Engine.Drawing;
using Vostrel.Engine.Interface;
using Vostrel.Engine.Tweens;
using Vostrel.Services.ResourceManagement;

namespace Pelorin.Manager;

/// <summary>Fills the screen with a picture of the story.</summary>
public sealed class ArtworkOverlayService : Component, IService
{
    private const string Folder = "Assets/Art/Artworks/";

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
        var picture = new UiNode("picture", canvas).Stretch().Add(new Image { Color = Color.Clear, KeepsAspect = true });
        canvas.Add(new ArtworkOverlayService { ArtworkOverlayImage = picture });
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
                    ArtworkOverlayImage.Sprite = picture;
                    ArtworkOverlayImage.Color = Color.Clear;
                    fade = ArtworkOverlayImage.FadeTo(picture == null ? 0 : 1, duration).AddComplete(() => ArtworkFadeInComplete?.Invoke());
                }
            },
            $"{Folder}{assetName}");
    }

    public void FadeOut(float duration)
    {
        request++;
        fade.Kill();
        fade = ArtworkOverlayImage.FadeTo(0, duration).AddComplete(() => ArtworkFadeOutComplete?.Invoke());
    }
}
