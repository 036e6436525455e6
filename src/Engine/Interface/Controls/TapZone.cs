namespace Vostrel.Engine.Interface;

/// <summary>Catches the taps on its node's rectangle and shows nothing.</summary>
public sealed class TapZone : Drawable
{
    public TapZone() => CatchesTaps = true;

    public override Rectangle Bounds => ((UiNode)Node).WorldBounds;

    internal override Rectangle SeenBounds => default;

    public override void Draw(Painter painter)
    {
    }
}
