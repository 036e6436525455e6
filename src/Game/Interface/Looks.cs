/*
 * Puts together the sprites, colours, edges and text styles for each kind of control. The button
 * methods share ButtonFrom, which finds the sprites by folder and colour, and then add their own
 * measures with a copying expression. The other looks name their sprites directly. All sprites
 * come through Find, and a new look is built on each call or access.
 */
namespace Pelorin.UI;

/// <summary>What the buttons, switches, sliders, lists and fields of the game look like.</summary>
public sealed class Looks(AssetLibrary assets)
{
    /// <summary>For parts of a text.</summary>
    public const string AccentCode = "#C23A32";

    public static readonly Color OnCream = Color.FromHex("#5A3218");
    /// <summary>
    /// Parsed from AccentCode, so that marked parts of a text and anything drawn in this colour
    /// stay the same.
    /// </summary>
    public static readonly Color Accent = Color.FromHex(AccentCode);

    /// <summary>
    /// The base of both text styles of a large button. Each use copies it and sets an outline; the
    /// disabled copy also removes the bottom colour.
    /// </summary>
    private static readonly TextStyle OnButton = new() { BottomColor = Color.FromHex("#FFF6DC") };
    /// <summary>
    /// For controls that have no sprites of their own for these states: switch, tick box, slider
    /// knob and scroll thumb. Buttons change their sprite instead.
    /// </summary>
    private static readonly StateColors Plain = new() { Pressed = Color.FromHex("#DDD0C4"), Disabled = Color.FromHex("#E9E2DC") };

    /// <summary>Any size from 200 x 160 on.</summary>
    public ButtonLook Button(ButtonColor color) => ButtonFrom("buttons", color) with
    {
        Edges = new(24, 26, 24, 8),
        PressDepth = 13,
        Text = OnButton with { Outline = OutlineOf(color) },
        DisabledText = OnButton with { Color = Color.FromHex("#E9E4DD"), BottomColor = null, Outline = Color.FromHex("#6A6056") },
    };

    /// <summary>For one picture, such as a booster.</summary>
    public ButtonLook SquareButton(ButtonColor color) => ButtonFrom("square-buttons", color) with { Edges = new(16, 26, 16, 12), PressDepth = 11, DisabledAlpha = 0.45f };

    /// <summary>For one small icon; 120 wide.</summary>
    public ButtonLook RoundButton(ButtonColor color) => ButtonFrom("round-buttons", color) with { Edges = new(20, 24, 20, 16), PressDepth = 6, DisabledAlpha = 0.45f };

    public ToggleLook Switch => new() { Off = Find("controls/toggle-off"), On = Find("controls/toggle-on"), Colors = Plain };

    public ToggleLook TickBox => new() { Off = Find("controls/box"), On = Find("controls/check"), Colors = Plain };

    public SliderLook Slider => new()
    {
        Track = Find("controls/track"),
        Fill = Find("controls/fill-green"),
        Knob = Find("controls/knob"),
        KnobColors = Plain,
        Edges = new(10),
    };

    public ScrollLook Scroll => new() { Track = Find("controls/scroll-track"), Thumb = Find("controls/scroll-thumb"), ThumbColors = Plain };

    public FieldLook Field => new()
    {
        Box = Find("controls/text-box"),
        Text = new() { Size = 44, Weight = FontWeight.Bold, Color = OnCream },
        Edges = new(32, 8, 32, 8),
    };

    /// <summary>
    /// The colour's name is part of the asset's name, so a new ButtonColor needs a normal and a
    /// pressed sprite in each folder it is used with. Green in "buttons" gives "buttons/green" and
    /// "buttons/green-pressed", while "buttons/disabled" serves all colours of that folder.
    /// </summary>
    private ButtonLook ButtonFrom(string folder, ButtonColor color)
    {
        var name = color.ToString().ToLowerInvariant();
        return new()
        {
            Sprite = Find($"{folder}/{name}"),
            Sprites = new() { Pressed = Find($"{folder}/{name}-pressed"), Disabled = Find($"{folder}/disabled") },
        };
    }

    /// <summary>Of the edges of such a surface, and of texts on it.</summary>
    public static Color OutlineOf(ButtonColor color) => Color.FromHex(color switch
    {
        ButtonColor.Green => "#0F4F17",
        ButtonColor.Teal => "#0A474B",
        ButtonColor.Coral => "#650F1C",
        ButtonColor.Purple => "#2E1660",
        ButtonColor.Night => "#1E0826",
        _ => "#723803",
    });

    /// <summary>
    /// May give null, which goes into the look as it is.
    /// </summary>
    private Sprite? Find(string name) => assets.Get<Sprite>("interface", name);
}
