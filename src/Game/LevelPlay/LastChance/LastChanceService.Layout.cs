/*
 * Offers boosters on a panel at the lower edge while a countdown runs. Build creates everything
 * once, with the panel switched off and the shade transparent. Open and Close are coroutines that
 * grow and shrink the panel and keep the boosters locked while it moves. MakeWay closes it for a
 * booster in use and brings it back if that booster was put back. They share secondsLeft and
 * isRunning with the countdown, which ShowTime draws.
 */
using System.Collections;

namespace Pelorin.BubbleMinigame;

public sealed partial class LastChanceService
{
    private const float ShadeSeconds = 0.3f;
    private const float Width = 1060;
    private const float Height = 496;
    /// <summary>
    /// Right of the panel's middle at 530, because the dog takes the left side.
    /// </summary>
    private const float MiddleOfButtons = 670;
    private const float ButtonsY = 362;
    private const float ButtonSize = 170;

    private Image shade = null!;
    private UiNode panel = null!;
    private Image fill = null!;
    private Tween shading;
    private UiNode clock = null!;
    private Node glow = null!;
    private BoosterButton[] buttons = [];

    /// <summary>Stands before the lower edge, so that the player sees what there is to hit.</summary>
    public static Node Build()
    {
        var canvas = new UiNode("last chance");
        canvas.Add(new ScreenCanvas { Layer = Layer.SecondUI, Order = 10 });
        var shade = new UiNode("shade", canvas).Stretch().Add(new Image(Sprite.Solid) { Color = Color.Black, Alpha = 0 });
        var place = Bar.Build(canvas, "place", Height, isAbove: false);
        // With the pivot at the lower middle, the panel grows out of the screen's edge and shrinks
        // back into it.
        var panel = new UiNode("panel", place) { Size = new(Width, Height), Active = false, Pivot = new(0.5f, 0) };
        panel.AnchorTo(0.5f, 0).AnchoredPosition = new(0, 8);
        // Catches taps that miss a button, so they don't reach what lies behind the card.
        new UiNode("card", panel).Stretch().Add(new Image(Art.Find("interface/panels/popup"))).CatchesTaps = true;
        var service = canvas.Add(new LastChanceService { shade = shade, panel = panel });
        BuildDog(panel);
        BuildRibbon(panel);
        service.BuildCountdown();
        service.BuildCross();
        // All start at x 0. SpreadButtons gives the allowed ones their places at each opening.
        service.buttons =
        [
            BoosterButton.Build(panel, BoosterType.Hammer, 0, ButtonsY, ButtonSize),
            BoosterButton.Build(panel, BoosterType.ColorBang, 0, ButtonsY, ButtonSize),
            BoosterButton.Build(panel, BoosterType.CrystalBall, 0, ButtonsY, ButtonSize),
        ];
        foreach (var button in service.buttons)
        {
            button.Clicked += service.Remember;
        }

        return canvas;
    }

    /// <summary>It sits beside the boosters, full of hope.</summary>
    private static void BuildDog(UiNode panel)
    {
        var place = LevelLook.Place(panel, "hope", 188, 296, 0, 0);
        DogHead.Build(place, 78, "eyes-open", "muzzle-smile").LocalPosition = new(0, -354);
    }

    private static void BuildRibbon(UiNode panel)
    {
        var ribbon = LevelLook.PlaceImage(panel, "interface/ribbons/arched-honey", Width / 2, 0, 812, 240);
        new UiNode("text", ribbon.Node) { Size = new(580, 110), AnchoredPosition = new(0, 16) }.Add(new Label
        {
            Text = LocaUtilities.GetTranslation("popup_lastchance_header"),
            Style = new() { Size = 80, BottomColor = Color.FromHex("#FFF3D2"), Outline = Looks.OutlineOf(ButtonColor.Honey) },
            SmallestSize = 40,
            Bend = 20,
        });
    }

    private void BuildCountdown()
    {
        var light = LevelLook.PlaceImage(panel, "light/glow", MiddleOfButtons - 250, 228, 230, 230);
        light.Color = Color.FromHex("#FF8A1F");
        glow = light.Node;
        glow.Active = false;
        LevelLook.Place(panel, "text", MiddleOfButtons, 158, 660, 64).Add(new Label
        {
            Text = LocaUtilities.GetTranslation("popup_lastchance_content"),
            Style = new() { Size = 46, Color = Looks.OnCream },
            SmallestSize = 28,
            Wraps = false,
        });
        // Runs from 430 to 970, so the clock, from 372 to 468, covers its left end.
        var track = LevelLook.PlaceImage(panel, "interface/controls/track", MiddleOfButtons + 30, 230, 540, 54);
        var room = new UiNode("room", track.Node).Stretch(9);
        fill = new UiNode("fill", room).Stretch().Add(new Image(Art.Find("interface/controls/fill-green")));
        clock = (UiNode)LevelLook.PlaceImage(panel, "interface/round-buttons/honey", MiddleOfButtons - 250, 228, 96, 96).Node;
        Icon.AddTo(clock, "clock", inset: 12);
    }

    /// <summary>For who has seen enough. A tap that comes while the panel still opens was meant for the board.</summary>
    private void BuildCross()
    {
        var cross = new Looks(Runtime.Platform.Assets).RoundButton(ButtonColor.Coral).Build(panel, "close", new(110));
        ((UiNode)cross.Node).AnchorTo(1, 1).AnchoredPosition = new(-54, -18);
        Icon.AddTo(cross.Face, "close", inset: 8);
        // Only empties the time and doesn't close the panel itself. While the clock stands still,
        // secondsLeft keeps its value.
        cross.Clicked += () => secondsLeft = isRunning ? 0 : secondsLeft;
    }

    private IEnumerator Open()
    {
        // Not awaited, so the shade darkens while the panel grows.
        ShadeTo(EffectTextService.OverlayAlpha);
        ShowTime(secondsLeft / Duration);
        SpreadButtons();
        Audio.Play(SoundEnum.PopupTimeChallenge, SoundBus.UI, 1);
        foreach (var button in buttons)
        {
            button.Setup(isLastChance: true);
            // Locked until its own growth is over, so a tap can't pick a booster that is still
            // appearing.
            button.Locked = true;
            button.Node.LocalScale = Vector2.Zero;
        }

        panel.LocalScale = new(0.5f);
        yield return panel.ScaleTo(1, 0.3f).SetEase(Ease.OutBack);
        foreach (var button in buttons)
        {
            // Inactive buttons are unlocked too, but cost no waiting time, so the others follow
            // without a gap.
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
        // Centres the row on MiddleOfButtons in steps of 200: three buttons stand at 470, 670 and
        // 870, two at 570 and 770, a single one at 670.
        for (var i = 0; i < allowed.Length; i++)
        {
            ((UiNode)allowed[i].Node).AnchoredPosition = new(MiddleOfButtons + (i - (allowed.Length - 1) / 2f) * 200, -ButtonsY);
        }
    }

    private IEnumerator Close()
    {
        // Stops the clock before the panel shrinks, so no time is lost during the animation.
        LetClockRun(false);
        foreach (var button in buttons)
        {
            button.Locked = true;
        }

        yield return panel.ScaleTo(0, 0.22f).SetEase(Ease.InBack);
        // Only after the shrinking, or the panel would vanish at once. The shade is not touched
        // here; MakeWay fades it itself.
        panel.Active = false;
    }

    /// <summary>Lets the player use a booster. One that was put back meanwhile brings the panel back.</summary>
    private IEnumerator MakeWay()
    {
        Popups.ShieldFromDoubleClick();
        countdown?.Stop();
        ShadeTo(0);
        yield return Close();
        // Checked after the closing animation, because the player can put the booster back during
        // it.
        if (LastChancePending && !Boosters.AnyBoosterSelected)
        {
            ShowAgain();
        }
    }

    private void ShadeTo(float alpha)
    {
        // Ends a fade that is still running, as when MakeWay comes soon after Open; otherwise two
        // would pull at the same alpha.
        shading.Kill();
        shading = shade.FadeTo(alpha, ShadeSeconds);
    }

    /// <summary>
    /// Keeps the type of the booster tapped last, for the rest of the service.
    /// </summary>
    private void Remember(BoosterButton clicked) => lastClick = clicked.BoosterType;

    /// <param name="share">1 for all of the time, 0 for none.</param>
    private void ShowTime(float share)
    {
        // The fill never gets narrower than 0.07 of its room: of 522 that is about 37, roughly its
        // height of 36, so a stub remains even at 0.
        share = Math.Clamp(share, 0, 1);
        ((UiNode)fill.Node).AnchorMax = new(Math.Max(0.07f, share), 1);
        // Exactly half is already honey, and exactly a quarter is coral.
        fill.Sprite = Art.Find("interface/controls/fill-" + (share > 0.5f ? "green" : share > 0.25f ? "honey" : "coral"));
        // Swings between -9 and 9, about twice a second as secondsLeft falls, and stands upright
        // when the clock is stopped.
        clock.LocalRotation = isRunning ? 9 * MathF.Sin(secondsLeft * 14) : 0;
    }
}
