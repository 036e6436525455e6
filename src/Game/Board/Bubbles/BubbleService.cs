using Pelorin.BubbleMinigame.Rules;
using Vostrel.Services.PlayerStats;

namespace Pelorin.BubbleMinigame;

/// <summary>The pieces on screen by their cells. What becomes of them is decided by the rules; here others hear of it.</summary>
public sealed partial class BubbleService : Component, IService, IStatNotifier
{
    private readonly Dictionary<BubblePosition, Bubble> bubbles = [];
    private readonly Dictionary<int, Bubble> bubblesByPiece = [];

    public event Action<Bubble>? OnBubbleRemoval;

    /// <summary>A powerup takes the place of that piece.</summary>
    public event Action<Bubble>? OnBubbleSwappedWithPowerup;

    public event Action<Bubble>? OnSoapBubbleSwapped;

    /// <summary>One of the groups that can be tapped now.</summary>
    public event Action<BubbleConnection>? OnNewConnection;

    public event Action? OnFinishedConnectionCheck;

    /// <summary>Nothing on the board can be tapped.</summary>
    public event Action? OnNoBubblesAvailable;

    public event Action? OnCompleteFieldCleared;

    public event Action? OnCompleteColorCleared;

    /// <summary>Bought turns begin to clear the board (true) or have done so (false).</summary>
    public event Action<bool>? OnBoughtRefilledActive;

    public event Action? OnPowerupCombined;

    public event PlayerStatArgs? EventPlayerActionDone;

    public IReadOnlyDictionary<BubblePosition, Bubble> Bubbles => bubbles;

    /// <summary>Bought turns are clearing the board.</summary>
    public bool ForceClearActive { get; private set; }

    private static GameService Game => ServiceManager.GetService<GameService>();

    private static BubbleSpawnService Spawns => ServiceManager.GetService<BubbleSpawnService>();

    public void OnAllRegistered()
    {
        Spawns.OnBubbleSpawn += AddNewBubble;
        Game.EventShown += Show;
        Game.GroupsChanged += TellOfGroups;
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

    private void TellOfGroups()
    {
        var groups = Game.Play.Groups.All;
        if (groups.Length == 0)
        {
            OnNoBubblesAvailable?.Invoke();
            return;
        }

        if (OnNewConnection != null)
        {
            foreach (var group in groups)
            {
                OnNewConnection(BubbleConnection.Of(group, this));
            }
        }

        OnFinishedConnectionCheck?.Invoke();
    }
}
