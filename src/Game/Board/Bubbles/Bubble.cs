using Pelorin.Miscellaneous;

namespace Pelorin.BubbleMinigame;

/// <summary>
/// A piece on screen. It only shows what the rules say and passes on what the player does to it; each kind of piece has
/// a class of its own for its looks. Pieces come from pools, so nothing may stick to one that has left the board.
/// </summary>
public partial class Bubble : Component, IOnMouseDown, ITapHandler, ISwipeHandler
{
    private BubbleTypeWithColor identity;

    /// <summary>The number by which the rules know the piece.</summary>
    public int PieceId { get; private set; }

    public BubbleTypeWithColor BubbleTypeWithColor
    {
        get => identity;
        private set
        {
            identity = value;
            Node.Name = $"{value.Type} {value.Color} {PieceId}";
        }
    }

    public BubbleType Type => identity.Type;

    public BubbleColor Color => identity.Color;

    /// <summary>The cell that it stands on or is on its way to.</summary>
    public BubblePosition Position { get; private set; }

    /// <summary>Where that cell lies.</summary>
    public Vector2 WorldPosition => Position.ToWorld();

    /// <summary>It has left the board. What it was stays readable until it is used again.</summary>
    public bool IsDestroyed { get; private set; } = true;

    public bool CreatedAfterGameStart { get; private set; }

    private static GameService Game => ServiceManager.GetService<GameService>();

    /// <summary>Puts a piece from the pool onto the board.</summary>
    internal void Setup(int pieceId, BubbleTypeWithColor newIdentity, BubblePosition position, bool createdAfterGameStart)
    {
        PieceId = pieceId;
        BubbleTypeWithColor = newIdentity;
        Position = position;
        CreatedAfterGameStart = createdAfterGameStart;
        HitsLeft = newIdentity.Type.HasHits ? Game.Play.Board.Level.StartHits(Grid.CellAt(position)) : 1;
        IsDestroyed = false;
        Node.Active = true;
        EndMove();
        SetUpLook();
    }

    /// <summary>Shows the piece as its kind and colour want it.</summary>
    protected virtual void ShowLook(Picture picture, Picture shadow)
    {
        picture.Sprite = PieceArt.Find(BubbleTypeWithColor);
        shadow.Sprite = Art.Find("level/shadows/piece");
    }
}
