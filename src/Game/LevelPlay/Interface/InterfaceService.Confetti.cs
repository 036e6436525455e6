namespace Pelorin.BubbleMinigame;

/// <summary>Cannons that shoot confetti over the whole screen.</summary>
public sealed partial class InterfaceService
{
    private const int PiecesPerShot = 80;

    /// <summary>The player wants to see the next group.</summary>
    private const float OverBoardSeconds = 1.8f;

    /// <summary>Before the light of the end screen, but behind its dog, and behind all shouts.</summary>
    private const int BehindTexts = 15;

    private readonly Dictionary<ConfettiCanonType, Confetti> cannons = [];

    public void FireConfettiCanon(ConfettiCanonType type, Color color, Color gradientColor) =>
        cannons[type].Throw(PiecesPerShot, color, gradientColor);

    /// <summary>Loads it with whatever comes to hand.</summary>
    public void FireConfettiCanon(ConfettiCanonType type) =>
        FireConfettiCanon(type, BubbleColorHelper.PickBright(), BubbleColorHelper.PickBright());

    private void BuildCannons(Node parent)
    {
        var canvas = new UiNode("confetti", parent);
        canvas.Add(new ScreenCanvas { Layer = Layer.SecondUI, Order = BehindTexts });
        Place(ConfettiCanonType.Left, new(0, 0.3f), direction: 62, spread: 48, longestSeconds: OverBoardSeconds);
        Place(ConfettiCanonType.Right, new(1, 0.3f), direction: 118, spread: 48, longestSeconds: OverBoardSeconds);
        Place(ConfettiCanonType.Top, new(0.5f, 1.08f), direction: 270, spread: 40, width: 11);
        Place(ConfettiCanonType.Bottom, new(0.5f, 0), direction: 90, spread: 60);

        void Place(ConfettiCanonType type, Vector2 anchor, float direction, float spread, float width = 0.6f, float longestSeconds = 3.2f)
        {
            var place = new UiNode(type.ToString(), canvas) { Size = Vector2.Zero };
            place.AnchorTo(anchor.X, anchor.Y).AnchoredPosition = Vector2.Zero;
            cannons[type] = Confetti.Build(place, direction, spread, width, longestSeconds);
        }
    }
}
