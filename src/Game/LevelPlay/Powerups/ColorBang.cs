using Pelorin.BubbleMinigame.Rules;
using Vostrel.Engine.Tweens;

namespace Pelorin.BubbleMinigame;

/// <summary>Clears its colour from the board.</summary>
public sealed class ColorBang : Powerup
{
    /// <summary>From the blast to the moment at which its wave sets out. It reaches the nearest pieces a tenth later.</summary>
    internal const float WaveDelay = 0.4f;

    private const float SpinPerSecond = 540;

    internal override float WindUpSeconds => 0.6f;

    protected override void StartPowerupAnimation()
    {
        PlaySound(SoundEnum.ColorbangCharge);
        Particles.Gather(WorldPosition, Color);

        // It keeps turning until its wave has passed and it leaves the board.
        Node.SpinTo(-10 * SpinPerSecond, 10).SetEase(Ease.Linear);
        Swell(new(0.8f, WindUpSeconds * 0.6f), new(1.35f, WindUpSeconds * 0.4f, Ease.OutBack)).Append(SendWave);
    }

    protected override void ShowBlast() => Particles.Sparkle(Node.Position, Color);

    private void SendWave()
    {
        PlaySound(SoundEnum.ColorbangExplosion);
        Particles.Shine(Node.Position, Color);
        var game = ServiceManager.GetService<GameService>();
        game.Shake(0.12f);
        var secondsPerRing = StageTiming.Of(BoardStage.ColorWave).RingSeconds;
        foreach (var (_, happened, _) in game.Playback.NextStep)
        {
            if (happened.Kind is BoardEventKind.Removed or BoardEventKind.Hit or BoardEventKind.Changed && happened.Piece != PieceId
                && ServiceManager.GetService<BubbleService>().Find(happened.Piece) is { } target)
            {
                Particles.Aim(Node.Position, target.WorldPosition, Color);
                target.ShowRing(WaveDelay + happened.Ring * secondsPerRing);
            }
        }
    }
}
