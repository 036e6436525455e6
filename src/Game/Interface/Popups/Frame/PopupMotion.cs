namespace Pelorin.UI.Popups;

/// <summary>How every popup of the game comes and goes.</summary>
internal static class PopupMotion
{
    public const string Open = "Open";
    public const string Close = "Close";

    public static void AddTo(PopupBase popup, UiNode card)
    {
        // It can be used as soon as it stands, while it still swings a little.
        var opening = new Clip(0.42f)
            .Alpha(popup.Node, (0, 0), (0.1f, 1, Ease.Linear))
            .Scale(card, (0, 0.62f), (0.18f, 1.06f, Ease.OutQuad), (0.3f, 0.985f), (0.42f, 1))
            .At(0.16f, popup.OpenButtons)
            .At(0.22f, popup.OpenAnimationFinished);
        var closing = new Clip(0.2f)
            .Alpha(popup.Node, (0, 1), (0.08f, 1), (0.2f, 0, Ease.Linear))
            .Scale(card, (0, 1), (0.07f, 1.04f, Ease.OutQuad), (0.2f, 0.7f, Ease.InQuad))
            .AtEnd(popup.CloseAnimationFinished);
        popup.Node.Add<AnimationMachine>().AddState(Open, opening).AddState(Close, closing).OnTrigger();
    }
}
