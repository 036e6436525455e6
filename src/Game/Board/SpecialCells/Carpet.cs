namespace Pelorin.BubbleMinigame;

/// <summary>Carpet under one cell. Neighbours flow together, since all lay their edges below all of their faces.</summary>
public sealed class Carpet : SpecialCell
{
    private const float LaySeconds = 0.3f;

    /// <summary>Rolls out in the middle of the game.</summary>
    internal void Activate()
    {
        Node.LocalScale = new(0.3f);
        Node.ScaleTo(1, LaySeconds).SetEase(Ease.OutBack);
        ServiceManager.GetService<PLAudioService>()
            .Play(SoundEnum.CarpetSpawn, SoundBus.Puzzle, 0.75f, PitchState.HalfStep, playSoundEffectOnce: true);
    }

    protected override void Setup(SpecialCellData data)
    {
        Show("carpet-outline", BoardOrder.Carpets);
        Show("carpet-trim", BoardOrder.Carpets + 1);
        Show("carpet-face", BoardOrder.Carpets + 2);
    }
}
