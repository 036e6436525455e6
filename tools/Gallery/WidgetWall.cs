using Pelorin.UI;
using Vostrel.Engine;
using Vostrel.Engine.Drawing;
using Vostrel.Engine.Input;
using Vostrel.Engine.Interface;
using Vostrel.Engine.Text;

namespace Pelorin.Gallery;

/// <summary>One row for each kind of widget, one widget for each state.</summary>
internal sealed class WidgetWall
{
    private readonly Runtime runtime;
    private readonly Looks looks;
    private readonly UiNode wall;

    private WidgetWall(Runtime runtime)
    {
        this.runtime = runtime;
        looks = new Looks(runtime.Platform.Assets);
        runtime.Renderer.Background = Color.FromHex("#5D456B");
        new Node("camera").Spawn().Add<Camera>();
        var screen = new UiNode("screen");
        screen.Add<ScreenCanvas>();
        screen.Spawn();
        wall = new UiNode("wall", screen).Stretch(30);
        wall.Add(new Image(Find("panels/popup")));
        wall.Add(new VerticalGroup { Margins = new(50), Spacing = 34, Alignment = new(0.5f, 1) });
    }

    public static void Build(Runtime runtime)
    {
        var wall = new WidgetWall(runtime);
        wall.AddButtons();
        wall.AddIconButtons();
        wall.AddSwitches();
        wall.AddSliders();
        wall.AddFields();
        wall.AddList();
    }

    private void AddButtons()
    {
        foreach (var color in Enum.GetValues<ButtonColor>())
        {
            var row = AddRow(170);
            var look = looks.Button(color);
            look.Build(row, "normal", new(300, 160), "Play");
            Press(look.Build(row, "pressed", new(300, 160), "Play"));
            look.Build(row, "disabled", new(300, 160), "Play").Interactable = false;
        }
    }

    private void AddIconButtons()
    {
        var row = AddRow(180);
        foreach (var look in new[] { looks.SquareButton(ButtonColor.Teal), looks.SquareButton(ButtonColor.Honey) })
        {
            AddIcon(look.Build(row, "normal", new(120, 130)), "gear");
            Press(AddIcon(look.Build(row, "pressed", new(120, 130)), "gear"));
        }

        AddIcon(looks.SquareButton(ButtonColor.Teal).Build(row, "disabled", new(120, 130)), "gear").Interactable = false;
        var round = looks.RoundButton(ButtonColor.Coral);
        AddIcon(round.Build(row, "normal", new(110, 110)), "close");
        Press(AddIcon(round.Build(row, "pressed", new(110, 110)), "close"));
    }

    private void AddSwitches()
    {
        var row = AddRow(70);
        foreach (var look in new[] { looks.Switch, looks.TickBox })
        {
            look.Build(row, "off");
            look.Build(row, "on").IsOn = true;
            var pressed = look.Build(row, "pressed");
            pressed.IsOn = true;
            Press(pressed);
            var disabled = look.Build(row, "disabled");
            disabled.IsOn = true;
            disabled.Interactable = false;
        }
    }

    private void AddSliders()
    {
        var row = AddRow(80);
        foreach (var value in new[] { 0, 0.4f, 1 })
        {
            looks.Slider.Build(row, "slider", 270).Value = value;
        }
    }

    private void AddFields()
    {
        var row = AddRow(90);
        looks.Field.Build(row, "empty", new(300, 90), "Your name");
        looks.Field.Build(row, "filled", new(300, 90)).Text = "Doerte";
        var edited = looks.Field.Build(row, "edited", new(300, 90));
        edited.Text = "A name that is too long";
        runtime.Focus.Set(edited);
    }

    private void AddList()
    {
        var list = looks.Scroll.BuildList(wall, "list", new(860, 520), 12);
        for (var i = 1; i <= 8; i++)
        {
            var row = new UiNode("row", list.Content) { Size = new(0, 90) };
            row.Add(new Image(Find("panels/inset")));
            new UiNode("text", row).Stretch(40, 0, 40, 0).Add(new Label { Text = $"Task {i}", Style = looks.Field.Text, Alignment = new(0, 0.5f) });
        }

        list.NormalizedPosition = new(0, 0.7f);
    }

    private UiNode AddRow(float height)
    {
        var row = new UiNode("row", wall) { Size = new(960, height) };
        row.Add(new HorizontalGroup { Spacing = 18, Alignment = new(0.5f) });
        return row;
    }

    private Button AddIcon(Button button, string icon)
    {
        new UiNode("icon", button.Face).Stretch().Add(new Image(Find("icons/" + icon)) { KeepsAspect = true });
        return button;
    }

    private static void Press(Control control)
    {
        var pointer = new PointerEvent(PointerButton.Primary);
        control.OnEnter(pointer);
        control.OnPress(pointer);
    }

    private Sprite? Find(string name) => runtime.Platform.Assets.Get<Sprite>("interface", name);
}
