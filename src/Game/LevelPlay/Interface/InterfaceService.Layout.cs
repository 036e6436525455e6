using Pelorin.BubbleMinigame.Rules;
using Vostrel.Engine.Drawing;
using Vostrel.Engine.Interface;

namespace Pelorin.BubbleMinigame;

public sealed partial class InterfaceService
{
    private const int AboveBoard = 1000;

    public static Node Build()
    {
        var canvas = new UiNode("interface");
        canvas.Add(new ScreenCanvas { Order = AboveBoard });
        var service = canvas.Add(new InterfaceService
        {
            Header = BuildBar(canvas, "header", 290, isAbove: true),
            Footer = BuildBar(canvas, "footer", 306, isAbove: false),
        });
        service.BuildHeader();
        service.BuildFooter();
        return canvas;
    }

    /// <summary>As wide as the smallest window; larger ones show more of the garden beside it.</summary>
    private static UiNode BuildBar(Node canvas, string name, float height, bool isAbove)
    {
        var edge = isAbove ? 1 : 0;
        var bar = new UiNode(name, canvas) { Size = new(Screen.SmallestSize.X, height), Pivot = new(0.5f, edge) };
        return bar.AnchorTo(0.5f, edge);
    }

    private void BuildHeader()
    {
        LevelLook.PlaceImage(Header, "interface/panels/bar", 540, 134, 740, 184);
        ObjectiveGroup = LevelLook.Place(Header, "objectives", 540, 134, 612, 136);
        ObjectiveGroup.Add(new HorizontalGroup { Spacing = 12, Alignment = new(0.5f) });
        TurnCounter.Build(Header);
    }

    private void BuildFooter()
    {
        colorBangBar = ColorBangBar.Build(Footer);
        BoosterButtons =
        [
            BoosterButton.Build(Footer, BoosterType.Hammer, 262, 198, 170),
            BoosterButton.Build(Footer, BoosterType.ColorBang, 452, 198, 170),
            BoosterButton.Build(Footer, BoosterType.CrystalBall, 642, 198, 170),
        ];
        AvatarService.Build(Footer);
        PauseMenu.Build(Footer);
    }
}
