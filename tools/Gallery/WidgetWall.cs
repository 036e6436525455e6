/*
 * Fills one upright panel with samples of the game's widgets, so that their looks can be compared
 * in a single picture. Build makes the wall and then calls one method for each kind of widget;
 * each hangs its row or list under the shared wall node, whose vertical group arranges them.
 * States such as pressed or focused are brought about on the real controls, by pointer events and
 * the focus of the runtime, not by special drawings. Nothing is stepped or saved here, so the
 * caller has to do both.
 */
using System.Numerics;
using Pelorin.BubbleMinigame;
using Pelorin.BubbleMinigame.Rules;
using Pelorin.UI;
using Vostrel.Engine;
using Vostrel.Engine.Drawing;
using Vostrel.Engine.Input;
using Vostrel.Engine.Interface;
using Vostrel.Engine.Text;
using Vostrel.Ui.DragAndDrop;
using Vostrel.Ui.Lists;

namespace Pelorin.Gallery;

/// <summary>One row for each kind of widget, one widget for each state.</summary>
internal sealed class WidgetWall
{
    private readonly Runtime runtime;
    private readonly Looks looks;
    /// <summary>
    /// The parent of all rows, and also the root for cells that are dragged out of the swipe list.
    /// </summary>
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
        wall.Add(new VerticalGroup { Margins = new(50), Spacing = 24, Alignment = new(0.5f, 1) });
    }

    /// <summary>
    /// The order of these calls is the order of the rows on the wall, so a new kind of widget goes
    /// where its row should appear.
    /// </summary>
    public static void Build(Runtime runtime)
    {
        var wall = new WidgetWall(runtime);
        wall.AddButtons();
        wall.AddIconButtons();
        wall.AddSwitches();
        wall.AddSliders();
        wall.AddFields();
        wall.AddList();
        wall.AddSwipeList();
    }

    private void AddButtons()
    {
        var size = new Vector2(136, 104);
        // Two colours share a row, which makes six buttons: 6 * 136 and five gaps of 18 come to
        // 906, within the 960 of a row. A third colour would not fit.
        foreach (var pair in Enum.GetValues<ButtonColor>().Chunk(2))
        {
            var row = AddRow(size.Y);
            foreach (var look in pair.Select(looks.Button))
            {
                look.Build(row, "normal", size, "Play");
                Press(look.Build(row, "pressed", size, "Play"));
                look.Build(row, "disabled", size, "Play").Interactable = false;
            }
        }
    }

    private void AddIconButtons()
    {
        var row = AddRow(130);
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
            // Switched on before it is pressed, so that it shows the pressed look of a switch that
            // is on.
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
        // Both ends and a point between them, as the handle and the filling have to look right at
        // the limits too.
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
        // The focus belongs to the runtime and not to the field, so only one field on the wall can
        // be shown while it is edited.
        runtime.Focus.Set(edited);
    }

    private void AddList()
    {
        // The eight rows need 8 * 90 and seven gaps of 12, which is 804. That is more than the
        // height of 590, so the list really has something to scroll.
        var list = looks.Scroll.BuildList(wall, "list", new(860, 590), 12);
        for (var i = 1; i <= 8; i++)
        {
            var row = new UiNode("row", list.Content) { Size = new(0, 90) };
            row.Add(new Image(Find("panels/inset")));
            new UiNode("text", row).Stretch(40, 0, 40, 0).Add(new Label { Text = $"Task {i}", Style = looks.Field.Text, Alignment = new(0, 0.5f) });
        }

        list.NormalizedPosition = new(0, 0.7f);
    }

    /// <summary>On its second page. Its cells can be dragged out.</summary>
    private void AddSwipeList()
    {
        // The row places its children in the order in which they are made, so the two buttons for
        // going back come before the window and the two for going forward after it. The controller
        // is added last because it needs the list and all four buttons.
        var row = AddRow(130);
        var first = AddIcon(looks.SquareButton(ButtonColor.Teal).Build(row, "first", new(100, 110)), "arrow-left");
        var left = AddIcon(looks.SquareButton(ButtonColor.Honey).Build(row, "left", new(100, 110)), "arrow-left");
        var window = new UiNode("swipe list", row);
        var content = new UiNode("cells", window).Stretch();
        var list = window.Add(new EndlessSwipeList { Content = content, Cellsize = new(110), ItemsPerPage = 4, PagePadding = 30, SnapMode = SnapMode.Page, AutoSize = true });
        var right = AddIcon(looks.SquareButton(ButtonColor.Honey).Build(row, "right", new(100, 110)), "arrow-right");
        var last = AddIcon(looks.SquareButton(ButtonColor.Teal).Build(row, "last", new(100, 110)), "arrow-right");
        // Counts through the enum, so every value between Pink and Red gets a cell, and a colour
        // added outside these two would be missing.
        for (var color = BubbleColor.Pink; color <= BubbleColor.Red; color++)
        {
            // Declared inside the loop so that the Picture function of each cell keeps its own
            // sprite; a variable shared by the loop would give all of them the last one.
            var bubble = PieceArt.Find(new(color, BubbleType.Normal));
            var cell = new UiNode($"{color}", content) { Size = new(100) };
            cell.Add(new Image(bubble));
            cell.Add(new ScrollableDragDropItem { Scrollable = list, DragDropRoot = wall, Picture = () => bubble });
        }

        row.Add(new SwipeListController
        {
            SwipeList = list,
            PageMarkers = new UiNode("dots", wall) { Size = new(400, 20) },
            BtnPageFirst = first,
            BtnPageLeft = left,
            BtnPageRight = right,
            BtnPageLast = last,
            RemoveInactiveButtons = false,
            RemoveInactiveMinMaxButtons = false,
        });
        // Pages count from 0. It comes after the cells and the controller, since there is no
        // second page before the cells exist.
        list.GotoPage(1);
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

    /// <summary>
    /// Enters and presses without ever letting go, so the control is still held down when the
    /// picture is taken.
    /// </summary>
    private static void Press(Control control)
    {
        var pointer = new PointerEvent(PointerButton.Primary);
        control.OnEnter(pointer);
        control.OnPress(pointer);
    }

    /// <summary>
    /// Names are relative to the interface assets, such as "icons/gear". The result may be null,
    /// and it is passed on to the Image as it is.
    /// </summary>
    private Sprite? Find(string name) => runtime.Platform.Assets.Get<Sprite>("interface", name);
}
