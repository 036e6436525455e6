namespace Vostrel.Modules.PopupModule;

/// <summary>Keeps taps from all that lies below a layer of popups, and darkens it.</summary>
public sealed class LayerBlocker(Sprite? darkness) : Component, IClickHandler
{
    private const float FadeSeconds = 0.2f;

    private readonly Image shade = new(darkness) { CatchesTaps = true, Alpha = 0 };

    /// <summary>What a tap beside the popup does: the one that was opened last on the layer decides.</summary>
    public Action? Clicked { get; set; }

    /// <summary>Only one layer at a time darkens the game, or two popups would leave it black.</summary>
    public bool IsDark
    {
        get;
        set
        {
            if (field != value)
            {
                field = value;
                Runtime.Tweens.KillAll(this);
                shade.FadeTo(value ? 1 : 0, FadeSeconds).IgnoreTimeScale().SetTag(this);
            }
        }
    }

    public static LayerBlocker Build(Node layer, Sprite? darkness)
    {
        var node = new UiNode("blocker", layer) { Active = false }.Stretch();
        var blocker = node.Add(new LayerBlocker(darkness));
        node.Add(blocker.shade);
        return blocker;
    }

    void IClickHandler.OnClick(PointerEvent pointer) => Clicked?.Invoke();

    protected override void Deactivated()
    {
        IsDark = false;
        shade.Alpha = 0;
    }
}
