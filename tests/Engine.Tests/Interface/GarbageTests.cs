/*
 * Checks that scrolling a list of a hundred buttons under a moving pointer allocates nothing once
 * it has run before. Scroll runs once unmeasured, then again under Garbage.Of, so that what is
 * allocated only the first time is not counted.
 */
using Vostrel.Engine.Interface;

namespace Vostrel.Engine.Tests.Interface;

public sealed class GarbageTests
{
    [Fact]
    public void ScrollingAListUnderAMovingPointerMakesNone()
    {
        var player = new Player();
        var window = Player.Box(player.Screen, 540, 960, 800, 1000);
        window.Add<TapZone>();
        var content = new UiNode("content", window) { Size = new(800, 0), Pivot = new(0, 1), AnchoredPosition = Vector2.Zero }.AnchorTo(0, 1);
        content.Add<VerticalGroup>();
        content.Add(new SizeFitter { FitHeight = true });
        var view = window.Add(new ScrollView { Content = content });
        for (var i = 0; i < 100; i++)
        {
            new UiNode("row", content) { Size = new(800, 100) }.Add<Button>();
        }

        Scroll();
        Assert.Equal(0, Garbage.Of(Scroll));

        void Scroll()
        {
            for (var i = 0; i < 200; i++)
            {
                player.Runtime.Input.Queue.MovePointer(new(500 + i, 900 + i));
                // Runs from 1 down to 0.01 and starts over at step 100, so the list is scrolled
                // through twice.
                view.NormalizedPosition = new(0, 1 - i % 100 / 100f);
                // Shifts one row in each frame, so that scrolling is not the only change to deal
                // with.
                content.Children[5].LocalPosition += new Vector2(1, 0);
                player.Runtime.Step(1 / 60.0);
            }
        }
    }
}
