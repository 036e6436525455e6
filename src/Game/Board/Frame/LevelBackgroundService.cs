namespace Pelorin.BubbleMinigame;

/// <summary>The picture behind the board.</summary>
public sealed class LevelBackgroundService : Component, IService
{
    /// <summary>Behind the end screen nothing of it is to draw the eye.</summary>
    private const float BlurUnits = 5;

    private const float BlurSeconds = 0.2f;

    private const float ShadeSeconds = 0.15f;

    /// <summary>Steps back while a booster waits for its piece.</summary>
    private static readonly Color Shade = Color.FromHex("#A9A2BC");

    private readonly Image image;
    private Tween shading;

    private LevelBackgroundService(Image image) => this.image = image;

    public LevelBackgroundService()
        : this(new Image())
    {
    }

    public void OnAllRegistered()
    {
        SetBackground(FindPicture(ServiceManager.GetService<LevelService>().LevelBackgroundName));
        ServiceManager.GetService<InterfaceService>().OnLevelFadeOutComplete += Blur;
        ServiceManager.GetService<BoosterService>().BoosterSelected += booster =>
        {
            shading.Kill();
            shading = image.ColorTo(booster == BoosterType.None ? Color.White : Shade, ShadeSeconds);
        };
    }

    public void SetBackground(Sprite? newBackground) => image.Sprite = newBackground;

    internal static Node Build()
    {
        var canvas = new UiNode("Background");
        canvas.Add(new ScreenCanvas { Order = int.MinValue });
        var sheet = FullPicture.Build(canvas, "Picture", FindPicture("Standard"));
        sheet.Node.Add(new LevelBackgroundService(sheet));
        return canvas;
    }

    /// <summary>Pictures are blurred once and kept, so a blurred one fades in over the sharp one.</summary>
    private void Blur()
    {
        var blurred = new UiNode("Blurred", Node).Stretch().Add(new Image(image.Sprite) { Blur = BlurUnits, Color = image.Color, Alpha = 0 });
        blurred.FadeTo(1, BlurSeconds).AddComplete(() => image.Enabled = false);
    }

    private static Sprite? FindPicture(string name) => Art.Find("level/backgrounds/" + name switch
    {
        "Night" => "evening",
        "Tierbehandlungen_bg" => "garden",
        _ => "meadow",
    });
}
