namespace Pelorin.BubbleMinigame;

/// <summary>Makes pieces, and uses those that have left the board again.</summary>
public sealed class BubbleFactoryService : Component, IService
{
    private readonly Pool<Bubble>[] pools;
    private Node board = null!;

    public BubbleFactoryService() =>
        pools = [.. Enum.GetValues<BubbleType>().Select(type => new Pool<Bubble>(() => Make(type)))];

    /// <summary>The pieces that wait to be used again.</summary>
    internal int FreeCount => pools.Sum(pool => pool.FreeCount);

    /// <summary>All pieces that were ever made.</summary>
    internal int Count => pools.Sum(pool => pool.Count);

    /// <summary>Fills the pools as far as the level is likely to need, so that no piece is made in the middle of the game.</summary>
    public void OnAllRegistered()
    {
        board = new Node("Bubbles", ServiceManager.GetService<GameService>().Board);
        var level = ServiceManager.GetService<LevelService>();
        pools[(int)BubbleType.Normal].Fill(level.NumberOfSpawnPlaces() * 6 / 5);
        pools[(int)BubbleType.Dynamite].Fill(5);
        foreach (var type in Enum.GetValues<BubbleType>())
        {
            if (type > BubbleType.Normal)
            {
                pools[(int)type].Fill(level.Record.Segments.Sum(segment => segment.StartSpawns.Count(piece => piece.Type == type)));
            }
        }
    }

    /// <summary>Puts a piece on the board, where its cell is.</summary>
    internal Bubble CreateBubble(int pieceId, BubbleTypeWithColor identity, BubblePosition position, bool createdAfterGameStart)
    {
        var bubble = pools[(int)identity.Type].Allocate();
        bubble.Setup(pieceId, identity, position, createdAfterGameStart);
        return bubble;
    }

    internal void ReleaseFromBubblePool(Bubble bubble) => pools[(int)bubble.Type].Release(bubble);

    private Bubble Make(BubbleType type)
    {
        var bubble = new Node(type.ToString(), board).Add(MakeKind(type));
        bubble.Node.Active = false;
        return bubble;
    }

    private static Bubble MakeKind(BubbleType type) => type switch
    {
        BubbleType.Dynamite => new Dynamite(),
        BubbleType.ColorBang => new ColorBang(),
        BubbleType.CrossColorChanger => new CrossColorChanger(),
        BubbleType.ColorBomb => new ColorBomb(),
        BubbleType.Blocker => new Blocker(),
        BubbleType.IceBlocker => new IceBlocker(),
        BubbleType.CrystalBlocker => new CrystalBlocker(),
        BubbleType.DiamondBlocker => new DiamondBlocker(),
        BubbleType.SoapBubble => new SoapBubble(),
        BubbleType.Bone => new Bone(),
        BubbleType.FlowerPot => new FlowerPot(),
        BubbleType.Generator => new Generator(),
        BubbleType.PadlockBlocker => new PadlockBlocker(),
        BubbleType.ClosedFlower => new ClosedFlower(),
        BubbleType.Nothing or BubbleType.Normal => new Bubble(),
    };
}
