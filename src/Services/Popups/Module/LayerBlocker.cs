namespace Vostrel.Modules.PopupModule;

/// <summary>Keeps taps from all that lies below a layer of popups, and darkens it.</summary>
public sealed class LayerBlocker(Image shade) : Component, IClickHandler
{
    private const float FadeSeconds = 0.2f;

    /// <summary>What the darkness lets through, on average.</summary>
    private const float Light = 0.28f;

    private static readonly Property<LayerBlocker, float> Depth = new(blocker => blocker.depth, (blocker, value) => blocker.SetDepth(value));

    private float depth;

    /// <summary>What a tap beside the popup does: the one that was opened last on the layer decides.</summary>
    public Action? Clicked { get; set; }

    /// <summary>
    /// Only one layer at a time darkens the game, or two popups would leave it black. The light comes back slowly also when taps
    /// already reach the game: the next popup may open at once.
    /// </summary>
    public bool IsDark
    {
        get;
        set
        {
            if (field != value)
            {
                field = value;
                Runtime.Tweens.KillAll(this);
                Tween.To(shade.Node, this, Depth, value ? 1 : 0, FadeSeconds).IgnoreTimeScale().SetTag(this);
            }
        }
    }

    public static LayerBlocker Build(Node layer, Sprite? darkness)
    {
        var node = new UiNode("blocker", layer) { Active = false }.Stretch();
        node.Add(new TapZone());
        var shade = new UiNode("shade", layer).Stretch().Add(new Image(darkness) { Alpha = 0 });
        return node.Add(new LayerBlocker(shade));
    }

    void IClickHandler.OnClick(PointerEvent pointer) => Clicked?.Invoke();

    /// <summary>Where one layer takes over from another, both together let through as much as one: the game doesn't flash up between them.</summary>
    private void SetDepth(float value)
    {
        depth = value;
        shade.Alpha = (1 - MathF.Pow(Light, value)) / (1 - Light);
    }
}
