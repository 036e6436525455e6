/*
 * Shows a picture on a canvas of its own behind the editor, and swaps its sprite when a level has
 * another background. Build attaches the component to the picture's node, and Show then only
 * changes that picture.
 */
namespace Pelorin.LevelEditor;

/// <summary>The garden behind the board.</summary>
public sealed class LevelBackground : Component, IService
{
    private readonly Image image;

    public LevelBackground()
        : this(new Image())
    {
    }

    private LevelBackground(Image image) => this.image = image;

    public static Node Build()
    {
        var canvas = new UiNode("background");
        canvas.Add(new ScreenCanvas { Order = int.MinValue });
        var image = FullPicture.Build(canvas, "picture", Art.Find("level/backgrounds/meadow"));
        image.Node.Add(new LevelBackground(image));
        return canvas;
    }

    /// <summary>
    /// Only "Night" gives the evening; any other name, "Standard" included, gives the meadow.
    /// </summary>
    public void Show(string name) => image.Sprite = Art.Find(name == "Night" ? "level/backgrounds/evening" : "level/backgrounds/meadow");
}
