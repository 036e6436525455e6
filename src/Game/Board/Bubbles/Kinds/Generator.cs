namespace Pelorin.BubbleMinigame;

/// <summary>A machine that fills the cells below it. What it makes looks out of its chute.</summary>
public sealed class Generator : Obstacle
{
    private const float TurnSeconds = 0.35f;

    private readonly SpriteView preview = new() { Order = BoardOrder.Pieces + 1 };
    private readonly SpriteView housing = new() { Order = BoardOrder.Pieces + 2 };
    private readonly SpriteView gear = new() { Order = BoardOrder.Pieces + 3 };

    protected override string PictureName => "level/obstacles/generator";

    protected override string ShadowName => "level/shadows/thing";

    /// <summary>Lets a piece out.</summary>
    internal void SpawnBubble()
    {
        Wobble(new(0.1f, -0.12f), TurnSeconds, vibrato: 8);
        gear.Node.SpinTo(gear.Node.LocalRotation - 120, TurnSeconds);
        ServiceManager.GetService<PLAudioService>().Play(SoundEnum.GeneratorSpawn, SoundBus.Puzzle, 0.75f, playSoundEffectOnce: true);
    }

    protected override void Created()
    {
        base.Created();
        new Node("Preview", Node) { LocalScale = new(0.64f) }.Add(preview);
        housing.Sprite = Art.Find("level/obstacles/generator-case");
        Node.Add(housing);
        gear.Sprite = Art.Find("level/obstacles/generator-gear");
        new Node("Gear", Node) { LocalPosition = new(0.46f, 0.36f), LocalScale = new(0.75f) }.Add(gear);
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
