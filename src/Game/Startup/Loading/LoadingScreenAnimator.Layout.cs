/*
 * Builds two bubbles and the state machine that moves them, and puts both the machine and the
 * component on one stretched area. Each rise takes its colour at the start and calls ScreenFilled
 * at the end, which triggers the next rise or the short end state.
 */
namespace Pelorin.Manager;

public sealed partial class LoadingScreenAnimator
{
    private const float RiseSeconds = 2.2f;

    private static readonly Color[] Colors =
    [
        Color.FromHex("#FF8CCB"), Color.FromHex("#8FE3FF"), Color.FromHex("#FFE36B"), Color.FromHex("#C79BFF"), Color.White,
    ];

    public static LoadingScreenAnimator Build(Node parent)
    {
        var area = new UiNode("bubbles", parent).Stretch();
        var bubbles = new LoadingScreenAnimator();
        var first = BuildBubble(area, bubbles.image, 260);
        var second = BuildBubble(area, bubbles.backImage, 150);
        // DrawAnother counts on this order: rises numbered from 0 without a gap, and the end as
        // the last clip. With five clips it yields 0 to 3, so it never picks the end.
        bubbles.animator
            .AddState("waiting")
            .AddState("Transition0", bubbles.Rise(first, second, -380, -250)).OnTrigger()
            .AddState("Transition1", bubbles.Rise(first, second, 350, 420)).OnTrigger()
            .AddState("Transition2", bubbles.Rise(first, second, 420, 260)).OnTrigger()
            .AddState("Transition3", bubbles.Rise(first, second, -240, -400)).OnTrigger()
            .AddState(EndTrigger, new Clip(0.1f).AtEnd(bubbles.ScreenFilledEnd)).OnTrigger();
        area.Add(bubbles.animator);
        return area.Add(bubbles);
    }

    private static UiNode BuildBubble(Node parent, Image image, float size)
    {
        var node = new UiNode("bubble", parent) { Size = new(size) };
        // Waits below the lower edge, out of sight until a clip lifts it.
        node.AnchorTo(0.5f, 0).AnchoredPosition = new(0, -size);
        image.Sprite = Art.Find("effects/soap-bubble");
        node.Add(image);
        return node;
    }

    private Clip Rise(Node first, Node second, float startX, float endX) => new Clip(RiseSeconds)
        .OffsetY(first, (0, 0), (RiseSeconds, 2400, Ease.Linear))
        .OffsetX(first, (0, startX), (RiseSeconds / 2, endX), (RiseSeconds, startX))
        .OffsetY(second, (0.4f, 0), (RiseSeconds, 2400, Ease.Linear))
        .OffsetX(second, (0, endX), (RiseSeconds / 2, startX), (RiseSeconds, endX))
        .At(0, SwapColor)
        .AtEnd(ScreenFilled);
}
