namespace Pelorin.BubbleMinigame;

/// <summary>Grows beside the dog while the coins of the level are counted.</summary>
internal sealed class CoinPile
{
    private const float Diameter = 96;
    private const float Overlap = 0.86f;

    /// <summary>Row above row, in diameters from the middle of the lowest.</summary>
    private static readonly Vector2[] Places =
        [new(-1, 0), new(1, 0), new(0, 0), new(-0.5f, 0.76f), new(0.5f, 0.76f), new(0, 1.52f)];

    private readonly UiNode pile;
    private readonly Image shadow;
    private int shown;

    public CoinPile(UiNode parent, float x, float y)
    {
        pile = LevelLook.Place(parent, "coin pile", x, y, 0, 0);
        shadow = new UiNode("shadow", pile) { Size = new(4 * Diameter, 0.7f * Diameter), AnchoredPosition = new(0, -0.45f * Diameter) }
            .Add(new Image(Art.Find("light/mist")) { Color = Color.FromHex("#10324AC0"), Enabled = false });
    }

    /// <param name="share">1 for all of it.</param>
    public void GrowTo(float share)
    {
        for (; shown < share * Places.Length; shown++)
        {
            shadow.Enabled = true;
            var coin = new UiNode("coin", pile) { Size = new(Diameter), AnchoredPosition = Places[shown] * Diameter * Overlap };
            coin.Add(new Image(Art.Find("currency/coin")));
            coin.LocalScale = Vector2.Zero;
            coin.ScaleTo(1, 0.3f).SetEase(Ease.OutBack);
        }
    }
}
