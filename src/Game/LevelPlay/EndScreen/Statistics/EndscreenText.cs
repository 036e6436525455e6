namespace Pelorin.BubbleMinigame;

/// <summary>One thing that the player has done well, and how often: "2x Colour cleared".</summary>
internal sealed class EndscreenText(EndscreenStatisticType statisticType, int count)
{
    public static readonly Vector2 Size = new(340, 54);

    private Node sign = null!;

    /// <summary>Has its place from now on, but can't be seen yet.</summary>
    public void AddTo(Node page)
    {
        var place = new UiNode("text", page) { Size = Size };
        var label = LevelLook.PlacePill(place, Size.X / 2, Size.Y / 2, Size.X, Size.Y);
        label.Text = $"{count}x {LocaUtilities.GetTranslation($"endscreentext_{statisticType}".ToLowerInvariant())}";
        sign = label.Node.Parent!;
        sign.LocalScale = Vector2.Zero;
    }

    public Tween Show() => sign.ScaleTo(1, 0.3f).SetEase(Ease.OutBack);

    public Tween FadeOut() => sign.FadeTo(0, 0.3f);
}
