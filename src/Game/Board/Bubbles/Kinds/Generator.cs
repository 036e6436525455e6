/*
 * Builds a machine from three parts and animates it. The spawn service calls SpawnBubble just
 * before it creates the produced piece; nothing is created here.
 */
namespace Pelorin.BubbleMinigame;

/// <summary>A machine that fills the cells below it. What it makes looks out of its chute.</summary>
public sealed class Generator : Obstacle
{
    private const float TurnSeconds = 0.35f;

    private SpriteView product = null!;
    private SpriteView gear = null!;

    protected override string ShadowName => "level/shadows/thing";

    /// <summary>Lets a piece out.</summary>
    internal void SpawnBubble()
    {
        Wobble(new(0.1f, -0.12f), TurnSeconds, vibrato: 8);
        // Starts from the present angle, so that the gear turns on instead of jumping back.
        gear.Node.SpinTo(gear.Node.LocalRotation - 120, TurnSeconds);
        ServiceManager.GetService<PLAudioService>().Play(SoundEnum.GeneratorSpawn, SoundBus.Puzzle, 0.75f, playSoundEffectOnce: true);
    }

    protected override void Created()
    {
        base.Created();
        product = PiecePart.GeneratorProduct.AddTo(Node);
        PiecePart.GeneratorCase.AddTo(Node);
        gear = PiecePart.GeneratorGear.AddTo(Node);
    }

    protected override void ShowLook(Picture picture, Picture shadow)
    {
        base.ShowLook(picture, shadow);
        // The product depends on the level and the cell, so it is looked up whenever the look is
        // shown.
        product.Sprite = PieceArt.FindProduct(ServiceManager.GetService<LevelService>().Record, Position);
    }

    /// <summary>
    /// No debris: only the fade in ShowEnd is seen.
    /// </summary>
    protected override void Burst(BubbleDisposeReasons reason)
    {
    }
}
