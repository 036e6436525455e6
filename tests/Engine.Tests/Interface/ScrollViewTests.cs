/*
 * Checks how a scroll view answers to drags, the wheel and positions set by code, and how it
 * shares the pointer with buttons and with a view inside it. The constructor builds a vertical
 * list whose content is 2000 high in a window of 600, so 1400 units can be scrolled. A normalized
 * Y of 1 is the top and 0 the bottom. `Drag` leaves the pointer pressed, so the tests release it
 * themselves and can look at the state before that.
 */
using Vostrel.Engine.Interface;
using Vostrel.Engine.Tests.Core;

namespace Vostrel.Engine.Tests.Interface;

public sealed class ScrollViewTests
{
    private readonly Player player = new();
    private readonly Journal journal = new();
    private readonly ScrollView list;
    private readonly List<Button> buttons = [];

    /// <summary>20 buttons of 100 in a window of 600 in the middle of the screen.</summary>
    public ScrollViewTests()
    {
        list = AddView(player.Screen, new(540, 960), new(800, 600), vertical: true);
        list.Content.Add<VerticalGroup>();
        list.Content.Add(new SizeFitter { FitHeight = true });
        for (var i = 0; i < 20; i++)
        {
            var button = new UiNode($"button {i}", list.Content) { Size = new(800, 100) }.Add<Button>();
            // `button` is declared inside the loop, so each handler reports the name of its own
            // button.
            button.Clicked += () => journal.Add(button.Node.Name);
            buttons.Add(button);
        }

        player.Step();
    }

    [Fact]
    public void DraggingAButtonScrollsAndDoesNotClickIt()
    {
        Assert.Equal(1, list.NormalizedPosition.Y, 3);
        player.Click(540, 1210);
        // The drag starts on button 5, which covers 660 to 760, and scrolls by about 300 of the
        // 1400. Both values are rounded to one decimal, which leaves room for the way a drag needs
        // to begin.
        player.Drag(new(540, 700), new(540, 1000));
        Assert.Equal(1 - 300 / 1400f, list.NormalizedPosition.Y, 1);
        Assert.Equal(ControlState.Selected, buttons[5].State);
        player.Release(540, 1000);
        Assert.Equal("button 0", journal.Take());
        Assert.True(list.Velocity.Y > 500);

        // A press stops the glide. Which button lies there depends on how far the list glided, so
        // just the start of the name is compared.
        player.Press(540, 1000);
        Assert.Equal(0, list.Velocity.Y);
        player.Release(540, 1000);
        Assert.StartsWith("button", journal.Take());
    }

    [Fact]
    public void BeyondTheEndItYieldsLessAndLessAndSpringsBack()
    {
        var events = new List<float>();
        list.Scrolled += position => events.Add(position.Y);
        player.Drag(new(540, 1200), new(540, 700));
        var pulled = list.NormalizedPosition.Y;
        // Of the 500 units pulled past the top, between 100 and 300 may show.
        Assert.InRange(pulled, 1 + 100 / 1400f, 1 + 300 / 1400f);
        player.Release(540, 700);
        player.Step(60);
        Assert.Equal(1, list.NormalizedPosition.Y);
        Assert.Equal(Vector2.Zero, list.Velocity);
        Assert.Contains(pulled, events);

        var count = events.Count;
        // Once the list has come to rest, further frames must raise no events.
        player.Step(10);
        Assert.Equal(count, events.Count);

        // The content moves in the same call, to half of 1400, while the event comes with the next
        // frame.
        list.NormalizedPosition = new(0, 0.5f);
        Assert.Equal(700, list.Content.AnchoredPosition.Y, 1);
        player.Step();
        Assert.Equal(count + 1, events.Count);
    }

    [Fact]
    public void ARowWithinAListLetsTheListScrollWhenDraggedAcross()
    {
        var row = AddView(list.Content, new(0, 0), new(800, 300), vertical: false);
        // Puts the row at the top of the list, where it covers 960 to 1260 and so lies under the
        // drags below.
        row.Node.MoveToBack();
        row.Content.Add<HorizontalGroup>();
        row.Content.Add(new SizeFitter { FitWidth = true });
        _ = new UiNode("wide", row.Content) { Size = new(2000, 300) };
        player.Step();

        player.Drag(new(540, 1100), new(340, 1110));
        player.Release(340, 1110);
        // The row can scroll 2000 - 800 = 1200, so 200 units are about 0.17, plus some glide.
        Assert.InRange(row.NormalizedPosition.X, 0.1f, 0.3f);
        Assert.Equal(1, list.NormalizedPosition.Y, 3);

        // The glide must have ended before `across` is read, or the exact comparison below would
        // fail.
        player.Step(200);
        var across = row.NormalizedPosition.X;
        player.Drag(new(540, 1000), new(550, 1200));
        player.Release(550, 1200);
        Assert.Equal(across, row.NormalizedPosition.X);
        Assert.True(list.NormalizedPosition.Y < 0.95f);

        list.NormalizedPosition = Vector2.One;
        player.Runtime.Input.Queue.MovePointer(new(540, 1100));
        // The pointer is over the row, yet a turn up or down has to reach the list around it, and
        // a sideways turn the row.
        player.Runtime.Input.Queue.TurnWheel(new(0, -1));
        player.Step();
        Assert.Equal(120, list.Content.AnchoredPosition.Y, 1);

        var before = row.Content.AnchoredPosition.X;
        player.Runtime.Input.Queue.TurnWheel(new(1, 0));
        player.Step();
        Assert.Equal(before - 120, row.Content.AnchoredPosition.X, 1);
    }

    private static ScrollView AddView(Node parent, Vector2 place, Vector2 size, bool vertical)
    {
        var node = Player.Box(parent, place.X, place.Y, size.X, size.Y);
        node.Add<TapZone>();
        // With pivot and anchor both at the top left, `AnchoredPosition.Y` is the distance
        // scrolled down from the top.
        var content = new UiNode("content", node) { Size = size, Pivot = new(0, 1) }.AnchorTo(0, 1);
        content.AnchoredPosition = Vector2.Zero;
        return node.Add(new ScrollView { Content = content, Vertical = vertical, Horizontal = !vertical });
    }
}
