namespace Pelorin.BubbleMinigame;

/// <summary>Clears its colour from the board. Two together clear all of it, in the light of all colours.</summary>
public sealed class ColorBang : Powerup
{
    /// <summary>From the blast to the moment at which its wave sets out. It reaches the nearest pieces a tenth later.</summary>
    internal const float WaveDelay = 0.4f;

    private const float SpinPerSecond = 540;

    internal override float WindUpSeconds => 0.6f;

    private static float SecondsPerRing => StageTiming.Of(BoardStage.ColorWave).RingSeconds;

    protected override void StartPowerupAnimation()
    {
        PlaySound(SoundEnum.ColorbangCharge);
        Particles.Gather(WorldPosition, Color);

        // It keeps turning until its wave has passed and it leaves the board.
        Node.SpinTo(-10 * SpinPerSecond, 10).SetEase(Ease.Linear);
        Swell(new(0.8f, WindUpSeconds * 0.6f), new(IsDouble ? 1.8f : 1.35f, WindUpSeconds * 0.4f, Ease.OutBack)).Append(SendWave);
    }

    protected override void ShowBlast() => Particles.Sparkle(Node.Position, Color);

    private void SendWave()
    {
        PlaySound(SoundEnum.ColorbangExplosion);
        Particles.Shine(Node.Position, LightAt(ring: 0));
        var game = ServiceManager.GetService<GameService>();
        BurstWave.Push(Position, reach: 0);
        game.Shake(IsDouble ? 0.3f : 0.12f);
        foreach (var (_, happened, _) in game.Playback.NextStep)
        {
            if (happened.Kind is BoardEventKind.Removed or BoardEventKind.Hit or BoardEventKind.Changed && happened.Piece != PieceId
                && ServiceManager.GetService<BubbleService>().Find(happened.Piece) is { } target)
            {
                Particles.Aim(Node.Position, target.WorldPosition, LightAt(happened.Ring));
                target.ShowRing(WaveDelay + happened.Ring * SecondsPerRing);
            }
        }

        if (IsDouble)
        {
            SendRainbow();
        }
    }

    /// <summary>Rings of all colours roll along with the wave, a white one first.</summary>
    private void SendRainbow()
    {
        // On a small board the bang is gone before the last of them.
        var place = Node.Position;
        var rainbow = new Sequence(Particles.Node).AppendInterval(WaveDelay);
        for (var color = 0; color <= BubbleColorHelper.AmountOfColors; color++)
        {
            var light = BubbleColorHelper.GetRainbow(color);
            rainbow.Append(() => Particles.Surge(place, light)).AppendInterval(SecondsPerRing);
        }
    }

    /// <summary>What two together send out changes its colour with every second ring.</summary>
    private Color LightAt(int ring) => IsDouble
        ? BubbleColorHelper.GetRainbow(ring / 2)
        : BubbleColorHelper.GetColor(Color, BubbleColorHelperEnum.ColorBangBrightColor);
}
