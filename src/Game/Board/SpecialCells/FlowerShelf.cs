namespace Pelorin.BubbleMinigame;

/// <summary>The shelf under a flower pot. It breaks into blossom with its pot.</summary>
public sealed class FlowerShelf : SpecialCell
{
    private const float BloomSeconds = 0.35f;
    private const float EndSeconds = 0.3f;

    private readonly SpriteView flowers = new() { Order = BoardOrder.FrameOverCells + 1 };

    internal void Activate()
    {
        flowers.Node.LocalScale = Vector2.Zero;
        flowers.Enabled = true;
        flowers.Node.ScaleTo(1, BloomSeconds).SetEase(Ease.OutBack);
    }

    /// <summary>All pots of its group are turned: the shelf leaves with them.</summary>
    internal void PlayEndAnimation()
    {
        Node.FadeTo(0, EndSeconds);
        Node.ScaleTo(1.15f, EndSeconds).AddComplete(Node.Destroy);
    }

    protected override void Setup(SpecialCellData data)
    {
        Show("shelf", BoardOrder.Shelves);
        flowers.Sprite = Art.Find("level/cells/shelf-flowers");
        flowers.Enabled = false;
        new Node("Flowers", Node).Add(flowers);
    }
}
