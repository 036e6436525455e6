namespace Pelorin.BubbleMinigame;

/// <summary>Paints the pieces around it in its own colour.</summary>
public sealed class ColorBomb : Powerup
{
    private const float ShrinkSeconds = 0.28f;
    private const float BurstSeconds = 0.14f;

    internal override float WindUpSeconds => ShrinkSeconds + BurstSeconds;

    protected override void StartPowerupAnimation()
    {
        PlaySound(SoundEnum.ColorbombSizzle);
        Node.SpinTo(-360, WindUpSeconds).SetEase(Ease.InQuad);
        Swell(new(0.72f, ShrinkSeconds), new(1.5f, BurstSeconds, Ease.InQuad)).Append(Splash);
    }

    /// <summary>It is a piece like those around it by now.</summary>
    protected override void ShowBlast() => Particles.Paint(Node.Position, Color);

    private void Splash()
    {
        PlaySound(SoundEnum.ColorbombSplash);
        Particles.Splash(Node.Position, Color);
        ServiceManager.GetService<GameService>().Shake(0.1f);
    }
}
