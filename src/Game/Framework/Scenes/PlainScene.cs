using Vostrel.Engine.Drawing;
using Vostrel.Engine.Interface;

namespace Pelorin;

/// <summary>A picture with one button, for a scene that has nothing of its own to show yet.</summary>
internal static class PlainScene
{
    public static void Build(Scene scene, string picture, string buttonText, Action clicked)
    {
        var camera = new Node("camera");
        camera.Add<Camera>();
        scene.Add(camera);

        var canvas = new UiNode("canvas");
        canvas.Add<ScreenCanvas>();
        var assets = Runtime.Current.Platform.Assets;
        FullPicture.Build(canvas, "picture", assets.Get<Sprite>(picture));
        var button = new Looks(assets).Button(ButtonColor.Green).Build(canvas, "button", new(520, 180), buttonText);
        ((UiNode)button.Node).AnchorTo(0.5f, 0).AnchoredPosition = new(0, 300);
        button.Clicked += clicked;
        scene.Add(canvas);
    }
}
