namespace Vostrel.Engine.Tweens;

/// <summary>Moves nothing: a mere moment for a callback.</summary>
internal sealed class PauseMotion : Motion
{
    public override double LoopSeconds => 0;

    public override void Recycle()
    {
        base.Recycle();
        Pool<PauseMotion>.Return(this);
    }

    protected override void Show(double position, bool silently)
    {
    }

    protected override void ShowStart()
    {
    }
}
