namespace Pelorin.BubbleMinigame;

/// <summary>The pieces on screen by their cells. What becomes of them is decided by the rules; here others hear of it.</summary>
public sealed partial class BubbleService : Component, IService, IStatNotifier
{
    private readonly Dictionary<BubblePosition, Bubble> bubbles = [];
    private readonly Dictionary<int, Bubble> bubblesByPiece = [];

    /// <summary>Bought turns begin to clear the board (true) or have done so (false).</summary>
    public event Action<bool>? OnBoughtRefilledActive;

    public event Action? OnPowerupCombined;

    public event PlayerStatArgs? EventPlayerActionDone;

    public IReadOnlyDictionary<BubblePosition, Bubble> Bubbles => bubbles;

    private static GameService Game => ServiceManager.GetService<GameService>();

    private static BubbleSpawnService Spawns => ServiceManager.GetService<BubbleSpawnService>();

    public void OnAllRegistered()
    {
        Spawns.OnBubbleSpawn += AddNewBubble;
        Game.EventShown += Show;
    }

    /// <summary>The piece on screen that the rules know by that number.</summary>
    public Bubble? Find(int pieceId) => bubblesByPiece.GetValueOrDefault(pieceId);

    private void AddNewBubble(Bubble bubble, bool overwrite)
    {
        bubbles[bubble.Position] = bubble;
        bubblesByPiece[bubble.PieceId] = bubble;
    }

    private void TakeOut(Bubble bubble)
    {
        bubblesByPiece.Remove(bubble.PieceId);
        LeaveCell(bubble, bubble.Position);
    }

    private void LeaveCell(Bubble bubble, BubblePosition position)
    {
        if (bubbles.GetValueOrDefault(position) == bubble)
        {
            bubbles.Remove(position);
        }
    }
}
