namespace Pelorin.BubbleMinigame;

/// <summary>A light around the board that pulses while the player has a booster in hand.</summary>
internal sealed class FrameGlow(FramePicture frame) : Component
{
    private const float FadeSeconds = 0.15f;
    private const float BeatSeconds = 0.9f;
    private const float Dimmest = 0.35f;

    private readonly SpriteView light = new() { Order = BoardOrder.Frame + 1, Color = Color.FromHex("#FFF2A0"), Alpha = 0 };
    private Tween pulse;

    protected override void Created()
    {
        Node.Add(light);
        ServiceManager.GetService<BoosterService>().BoosterSelected += Show;
    }

    private void Show(BoosterType booster)
    {
        pulse.Kill();
        if (booster == BoosterType.None)
        {
            pulse = light.FadeTo(0, FadeSeconds);
            return;
        }

        light.Sprite ??= frame.DrawGlow();

        // Each beat begins as the one before it has ended.
        light.Alpha = Dimmest;
        pulse = new Sequence(Node)
            .Append(light.FadeTo(1, BeatSeconds / 2).SetEase(Ease.InOutSine))
            .Append(light.FadeTo(Dimmest, BeatSeconds / 2).SetEase(Ease.InOutSine))
            .SetLoops();
    }
}
