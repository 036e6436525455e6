using System.Runtime.InteropServices;

namespace Pelorin.BubbleMinigame.Rules;

/// <summary>Lets normal pieces trade colours in random pairs, up to three times until something can be tapped.</summary>
internal sealed class CrystalBall(Board board, BoardEvents events, BoardRandom random, BubbleGroups groups, Swaps swaps)
{
    private const int MostShuffles = 3;

    private readonly List<Piece> pieces = [];

    public void Use()
    {
        board.CollectPieces(static piece => piece.Type == BubbleType.Normal, pieces);
        events.Begin(BoardStage.ShuffleColors);
        for (var shuffle = 0; shuffle < MostShuffles && (shuffle == 0 || groups.All.Length == 0); shuffle++)
        {
            Shuffle();
        }
    }

    private void Shuffle()
    {
        random.Shuffle(CollectionsMarshal.AsSpan(pieces));
        var half = pieces.Count / 2;
        for (var i = 0; i < half; i++)
        {
            Trade(pieces[i], pieces[^(i + 1)]);
        }

        // With an odd number one is left over and trades with any other.
        if (pieces.Count % 2 == 1 && half > 0)
        {
            Trade(pieces[half], pieces[(half + 1 + random.Below(pieces.Count - 1)) % pieces.Count]);
        }
    }

    private void Trade(Piece one, Piece other)
    {
        var color = one.Color;
        swaps.Paint(one, other.Color);
        swaps.Paint(other, color);
    }
}
