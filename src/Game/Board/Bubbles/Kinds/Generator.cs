using Pelorin.BubbleMinigame.Rules;
using Vostrel.Engine.Drawing;
using Vostrel.Engine.Tweens;

namespace Pelorin.BubbleMinigame;

/// <summary>A machine that fills the cells below it. Its window shows what it makes.</summary>
public sealed class Generator : Obstacle
{
    private const float TurnSeconds = 0.35f;

    private readonly SpriteView preview = new() { Order = BoardOrder.Pieces + 1 };
    private readonly SpriteView gear = new() { Order = BoardOrder.Pieces + 2 };

    protected override string PictureName => "level/obstacles/generator";

    protected override string ShadowName => "level/shadows/thing";

    /// <summary>Lets a piece out.</summary>
    internal void SpawnBubble()
    {
        Wobble(new(0.1f, -0.12f), TurnSeconds, vibrato: 8);
        gear.Node.SpinTo(gear.Node.LocalRotation - 120, TurnSeconds);
        ServiceManager.GetService<PLAudioService>().Play(SoundEnum.GeneratorSpawn, SoundBus.Puzzle, 0.75f);
    }

    protected override void Created()
    {
        base.Created();
        new Node("Preview", Node) { LocalPosition = new(0, 0.04f), LocalScale = new(0.42f) }.Add(preview);
        gear.Sprite = Art.Find("level/obstacles/generator-gear");
        new Node("Gear", Node) { LocalPosition = new(0.42f, -0.36f), LocalScale = new(0.7f) }.Add(gear);
    }

    protected override void ShowLook(Picture picture, Picture shadow)
    {
        base.ShowLook(picture, shadow);
        var config = ServiceManager.GetService<LevelService>().Record.GetConfigForSpecificGenerator(Position);
        preview.Sprite = PieceArt.Find(config?.IconName);
    }

    protected override void Burst(BubbleDisposeReasons reason)
    {
    }
}
