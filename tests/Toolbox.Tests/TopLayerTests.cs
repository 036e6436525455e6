/*
 * Raises an open popup onto another canvas, then closes and reopens it to see that its parent and
 * its layer are both back.
 */
namespace Pelorin.Tests.Toolbox;

public sealed class TopLayerTests
{
    [Fact]
    public void APopupCanBeRaisedAboveEverythingAndIsPutBack()
    {
        var popups = new PopupStage().Popups;
        var canvas = new UiNode("top");
        canvas.Add(new ScreenCanvas { Layer = Layer.TutorialLayer });
        var top = canvas.Add(new TopLayerCanvasManager());
        canvas.Spawn();
        popups.OpenPopup<SettingsPopup>();
        var popup = popups.Get<SettingsPopup>()!;
        // Has to be read before Raise moves the popup. It is two levels up, as another node lies
        // between the popup and its canvas.
        var home = popup.Node.Parent!.Parent;

        top.Raise(popup);
        Assert.Equal((canvas, Layer.TutorialLayer), (popup.Node.Parent.Parent, popup.Node.Get<SortingGroup>()!.Layer));
        popup.ForceCloseInstant();
        Assert.Equal(home, popup.Node.Parent.Parent);
        popups.OpenPopup<SettingsPopup>();
        Assert.Equal(Layer.Popups, popup.Node.Get<SortingGroup>()!.Layer);
    }
}
