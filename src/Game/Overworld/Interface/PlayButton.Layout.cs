/*
 * Builds the node tree of a play button and hands the parts that change later to the component.
 * Build creates the face with its icon, word and level label, then the animation machine and the
 * twinkles. UpdatePlayButton triggers the two states by the names given here, so a renamed state
 * has to be renamed there too.
 */
namespace Pelorin.UI.MainUI;

public sealed partial class PlayButton
{
    public static readonly Vector2 Size = new(416, 186);

    public static PlayButton Build(Node parent, ButtonColor color)
    {
        var assets = Runtime.Platform.Assets;
        // It is off for a moment on the way into a level, and should not flicker then.
        var look = new Looks(assets).Button(color);
        // With makes a copy, so only this button goes without the disabled sprite and text style.
        look = look with { Sprites = look.Sprites! with { Disabled = null }, DisabledText = null };
        var button = look.Build(parent, "play", Size);
        PLButton.AddTo(button, opensPopup: true);
        button.Face!.Place("icon", -116, 2, 104, 104).Add(new Image(Art.Find("interface/icons/play")) { KeepsAspect = true });
        var word = button.Face!.Place("word", 46, 20, 220, 100);
        word.Add(new Label { Style = look.Text with { Size = 84 }, SmallestSize = 40, Wraps = false });
        word.Add(new Pelorin.Utility.TmpTranslation("ui_play"));
        var level = button.Face!.Place("level", 46, -44, 220, 46);
        // In a round of Idle the face swells to 1.07 at 0.2 s, settles at 1 by 0.85 s and rests
        // until 2.4 s, which makes the loop seamless.
        return button.Node.Add(new PlayButton
        {
            Button = button,
            LevelText = level.Add(new Label { Style = look.Text with { Size = 37 }, SmallestSize = 27, Wraps = false }),
            Animator = button.Node.Add<AnimationMachine>()
                .AddState("Nothing").OnTrigger()
                .AddState("Idle", new Clip(2.4f).Loop().Scale(
                    button.Face!, (0, 1), (0.2f, 1.07f, Ease.OutQuad), (0.45f, 0.98f), (0.65f, 1.03f), (0.85f, 1), (2.4f, 1))).OnTrigger(),
            Particles = AddTwinkles(button.Node),
        });
    }

    /// <summary>
    /// Silent until UpdatePlayButton plays it. Alpha is 0 at both ends of a twinkle's life, so that
    /// none pops in or out.
    /// </summary>
    private static ParticleSystem AddTwinkles(Node button) => new UiNode("twinkles", button).Stretch().Add(new ParticleSystem
    {
        Sprites = Art.FindEffects("twinkle"),
        PlaysWhenActivated = false,
        Loops = true,
        RatePerSecond = 2.5f,
        Lifetime = new(0.5f, 0.9f),
        Speed = 0,
        Size = new(0.2f, 0.45f),
        Spin = new(-60, 60),
        Shape = EmissionShape.Box(new(3.6f, 1.3f)),
        Growth = (0.4f, 1),
        ColorOverLife = new Gradient(Color.White, Color.White).WithAlpha((0, 0), (0.4f, 1), (1, 0)),
    });
}
