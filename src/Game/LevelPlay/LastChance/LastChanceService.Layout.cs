using System.Collections;

namespace Pelorin.BubbleMinigame;

public sealed partial class LastChanceService
{
    private const float ShadeSeconds = 0.3f;

    private Image shade = null!;
    private UiNode panel = null!;
    private Image fill = null!;
    private Tween shading;
    private UiNode clock = null!;
    private BoosterButton[] buttons = [];

    public static Node Build()
    {
        var canvas = new UiNode("last chance");
        canvas.Add(new ScreenCanvas { Layer = Layer.SecondUI, Order = 10 });
        var shade = new UiNode("shade", canvas).Stretch().Add(new Image(Sprite.Solid) { Color = Color.Black, Alpha = 0 });
        var panel = new UiNode("panel", canvas) { Size = new(920, 560), Active = false, AnchoredPosition = new(0, 60) };
        BuildDog(panel);
        new UiNode("card", panel).Stretch().Add(new Image(Art.Find("interface/panels/popup"))).CatchesTaps = true;
        var service = canvas.Add(new LastChanceService { shade = shade, panel = panel });
        BuildRibbon(panel);
        service.BuildCountdown();
        service.buttons =
        [
            BoosterButton.Build(panel, BoosterType.Hammer, 230, 380, 200),
            BoosterButton.Build(panel, BoosterType.ColorBang, 460, 380, 200),
            BoosterButton.Build(panel, BoosterType.CrystalBall, 690, 380, 200),
        ];
        foreach (var button in service.buttons)
        {
            button.Clicked += service.Remember;
        }

        return canvas;
    }

    /// <summary>It looks over the card, full of hope.</summary>
    private static void BuildDog(UiNode panel)
    {
        var place = LevelLook.Place(panel, "hope", 460, 10, 0, 0);
        DogHead.Build(place, 112, "eyes-open", "muzzle-smile").LocalPosition = new(0, -330);
    }

    private static void BuildRibbon(UiNode panel)
    {
        var ribbon = LevelLook.PlaceImage(panel, "interface/ribbons/arched-honey", 460, 10, 812, 240);
        new UiNode("text", ribbon.Node) { Size = new(580, 110), AnchoredPosition = new(0, 16) }.Add(new Label
        {
            Text = LocaUtilities.GetTranslation("popup_lastchance_header"),
            Style = new() { Size = 80, BottomColor = Color.FromHex("#FFF3D2"), Outline = Looks.OutlineOf(ButtonColor.Honey) },
            SmallestSize = 40,
            Bend = 20,
        });
        foreach (var x in new[] { 250, 670 })
        {
            LevelLook.PlaceImage(panel, "interface/dog-paw", x, -76, 104, 84);
        }
    }

    private void BuildCountdown()
    {
        var track = LevelLook.PlaceImage(panel, "interface/controls/track", 490, 190, 620, 62);
        var room = new UiNode("room", track.Node).Stretch(10);
        fill = new UiNode("fill", room).Stretch().Add(new Image(Art.Find("interface/controls/fill-green")));
        clock = (UiNode)LevelLook.PlaceImage(panel, "interface/round-buttons/honey", 176, 188, 116, 116).Node;
        Icon.AddTo(clock, "clock", inset: 14);
    }

    private IEnumerator Open()
    {
        ShadeTo(EffectTextService.OverlayAlpha);
        ShowTime(secondsLeft / Duration);
        SpreadButtons();
        Audio.Play(SoundEnum.PopupTimeChallenge, SoundBus.UI, 1);
        foreach (var button in buttons)
        {
            button.Setup(isLastChance: true);
            button.Locked = true;
            button.Node.LocalScale = Vector2.Zero;
        }

        panel.LocalScale = new(0.5f);
        yield return panel.ScaleTo(1, 0.3f).SetEase(Ease.OutBack);
        foreach (var button in buttons)
        {
            if (button.Node.Active)
            {
                yield return button.Node.ScaleTo(1, 0.16f).SetEase(Ease.OutBack);
            }

            button.Locked = false;
        }
    }

    /// <summary>Those that the level allows stand in the middle.</summary>
    private void SpreadButtons()
    {
        var allowed = buttons.Where(button => ServiceManager.GetService<LevelService>().IsAllowed(button.BoosterType)).ToArray();
        for (var i = 0; i < allowed.Length; i++)
        {
            ((UiNode)allowed[i].Node).AnchoredPosition = new(460 + (i - (allowed.Length - 1) / 2f) * 230, -380);
        }
    }

    private IEnumerator Close()
    {
        LetClockRun(false);
        foreach (var button in buttons)
        {
            button.Locked = true;
        }

        yield return panel.ScaleTo(0, 0.22f).SetEase(Ease.InBack);
        panel.Active = false;
    }

    /// <summary>Lets the player use a booster. One that was put back meanwhile brings the panel back.</summary>
    private IEnumerator MakeWay()
    {
        ShadeTo(0);
        yield return Close();
        if (LastChancePending && !Boosters.AnyBoosterSelected)
        {
            ShowAgain();
        }
    }

    private void ShadeTo(float alpha)
    {
        shading.Kill();
        shading = shade.FadeTo(alpha, ShadeSeconds);
    }

    private void Remember(BoosterButton clicked) => lastClick = clicked.BoosterType;

    /// <param name="share">1 for all of the time, 0 for none.</param>
    private void ShowTime(float share)
    {
        share = Math.Clamp(share, 0, 1);
        ((UiNode)fill.Node).AnchorMax = new(Math.Max(0.07f, share), 1);
        fill.Sprite = Art.Find("interface/controls/fill-" + (share > 0.5f ? "green" : share > 0.25f ? "honey" : "coral"));
        clock.LocalRotation = isRunning ? 9 * MathF.Sin(secondsLeft * 14) : 0;
    }
}
