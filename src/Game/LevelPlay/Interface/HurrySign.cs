/*
 * After a win, a tap anywhere outside the buttons speeds up what follows. Build creates the tap
 * area and the sign switched off and hands both to one component. Started ties them to the game's
 * win events, and Show always switches the two together.
 */
namespace Pelorin.BubbleMinigame;

/// <summary>A won board celebrates and takes itself apart. Who has seen enough taps anywhere, and it runs faster.</summary>
internal sealed class HurrySign : Component
{
    /// <summary>
    /// One below AboveBoard, the order of the interface canvas, so header and footer buttons come
    /// before the tap area.
    /// </summary>
    private const int BehindButtons = 999;
    private const float Pace = 4;

    private UiNode area = null!;
    private UiNode sign = null!;

    private static GameService Game => ServiceManager.GetService<GameService>();

    public static void Build(Node canvas, UiNode footer)
    {
        var behindButtons = new UiNode("hurry", canvas);
        behindButtons.Add(new ScreenCanvas { Order = BehindButtons });
        var area = new UiNode("area", behindButtons) { Active = false }.Stretch();
        var sign = (UiNode)LevelLook.PlaceImage(footer, "interface/panels/pill", 384, 63, 460, 74).Node;
        sign.Active = false;
        new UiNode("text", sign).Stretch(30, 0, 98, 0).Add(new Label
        {
            Text = LocaUtilities.GetTranslation("level_hurry"),
            Style = LevelLook.Pill with { Size = 40 },
            SmallestSize = 24,
            Wraps = false,
        });
        GoOnPaw.Build(sign).AnchoredPosition = new(-54, 38);
        var hurry = behindButtons.Add(new HurrySign { area = area, sign = sign });
        area.Add(new Button()).Clicked += hurry.Hurry;
    }

    protected override void Started()
    {
        Game.OnWonDetected += () => Show(true);
        Game.OnGameWonAndConnectionsCleared += () => Show(false);
    }

    private void Show(bool isShown)
    {
        area.Active = sign.Active = isShown;
        if (isShown)
        {
            sign.LocalScale = Vector2.Zero;
            // The tap area is live at once, while the sign stays at scale zero for the one-second
            // delay.
            sign.ScaleTo(1, 0.4f).SetEase(Ease.OutBack).SetDelay(1);
        }
    }

    private void Hurry()
    {
        // Hiding first also switches off the tap area, so further taps don't call Hurry again.
        Show(false);
        ServiceManager.GetService<TimeScaleService>().Hurry(Pace);
    }
}
