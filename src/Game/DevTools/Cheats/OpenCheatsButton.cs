/*
 * Builds a canvas with one star tile that opens the cheat popup, with fresh empty data at each
 * tap.
 */
namespace Pelorin.CheatTool;

/// <summary>A small button in the corner that developers have in all scenes.</summary>
public sealed class OpenCheatsButton : Component
{
    private const float Size = 56;

    public static void Build(Node parent)
    {
        var canvas = new UiNode("cheats", parent);
        // Next to the highest possible order, to lie above the other canvases of the popup layer.
        canvas.Add(new ScreenCanvas { Layer = Layer.Popups, Order = int.MaxValue - 1 });
        var button = canvas.Add(new OpenCheatsButton());
        Tile.Build(canvas, "cheats", new(2, 2), new(Size), Art.Find("interface/icons/star"), button.OpenCheats);
    }

    public void OpenCheats() => ServiceManager.GetService<PLPopupService>().OpenPopup<CheatPopup, CheatPopupData>(new());
}
