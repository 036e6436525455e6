namespace Pelorin.BubbleMinigame.Rules;

/// <summary>Finds the groups of the board. It looks again whenever the board has changed since it was last asked.</summary>
public sealed class BubbleGroups
{
    private const byte NoGroup = 0;
    private const byte TooSmall = 1;
    private const byte FirstGroup = 2;

    private readonly Board board;
    private readonly int minimalBubbleAmount;
    private readonly byte[] groupOfCell = new byte[Grid.Size];
    private readonly short[] queue = new short[Grid.Size];
    private readonly Group[] groups = new Group[Grid.Size];
    private int count;
    private int scannedVersion = -1;

    /// <param name="minimalBubbleAmount">A group has to be larger than this.</param>
    internal BubbleGroups(Board board, int minimalBubbleAmount)
    {
        this.board = board;
        this.minimalBubbleAmount = minimalBubbleAmount;
    }

    /// <summary>The groups that can be tapped, in the order of their lowest, leftmost pieces.</summary>
    public ReadOnlySpan<Group> All
    {
        get
        {
            ScanIfChanged();
            return groups.AsSpan(0, count);
        }
    }

    /// <summary>The group of a normal piece or soap bubble, if it can be tapped.</summary>
    public bool TryFind(BubblePosition position, out Group group)
    {
        ScanIfChanged();
        var number = Grid.Contains(position) ? groupOfCell[Grid.CellAt(position)] : NoGroup;
        group = number is NoGroup or TooSmall ? default : groups[number - FirstGroup];
        return group.Size > 0;
    }

    /// <summary>The size of the group on a cell, 0 if there is none.</summary>
    internal int SizeAt(int cell)
    {
        ScanIfChanged();
        return groupOfCell[cell] >= FirstGroup ? groups[groupOfCell[cell] - FirstGroup].Size : 0;
    }

    /// <summary>Lists the pieces that a tap on a group hits, obstacles beside it included: nearest to the tap first.</summary>
    public void CollectMembers(BubblePosition tapped, List<Piece> members)
    {
        members.Clear();
        if (!TryFind(tapped, out _))
        {
            return;
        }

        var center = Grid.CellAt(tapped);
        var group = groupOfCell[center];
        foreach (var cell in Rings.Around(center))
        {
            if (board[cell] is { } piece && (groupOfCell[cell] == group || HangsOn(group, piece)))
            {
                members.Add(piece);
            }
        }
    }

    private bool HangsOn(byte group, Piece obstacle)
    {
        if (!obstacle.Type.HangsOnGroups)
        {
            return false;
        }

        foreach (var step in Grid.Neighbors)
        {
            var neighbor = obstacle.Cell + step;
            if (groupOfCell[neighbor] == group && Reaches(neighbor, obstacle))
            {
                return true;
            }
        }

        return false;
    }

    /// <summary>Flowers open beside normal pieces only; chains and ice break beside soap too.</summary>
    private bool Reaches(int member, Piece obstacle) =>
        Link.IsNormal(board.Links[member]) || !Link.IsCrystal(board.Links[member]) && obstacle.Type != BubbleType.ClosedFlower;

    private void ScanIfChanged()
    {
        if (scannedVersion == board.Version)
        {
            return;
        }

        scannedVersion = board.Version;
        count = 0;
        Array.Clear(groupOfCell);

        var links = board.Links;
        foreach (var cell in board.Level.Cells)
        {
            if (links[cell] != Link.None && groupOfCell[cell] == NoGroup)
            {
                Scan(cell, links);
            }
        }
    }

    private void Scan(short start, ReadOnlySpan<byte> links)
    {
        var number = (byte)(FirstGroup + count);
        groupOfCell[start] = number;
        queue[0] = start;
        var length = 1;
        var size = 0;
        var normalPieces = 0;
        var first = start;

        for (var i = 0; i < length; i++)
        {
            var cell = queue[i];
            var link = links[cell];
            if (Link.IsNormal(link))
            {
                normalPieces++;
                first = cell;
            }

            if (!Link.IsCrystal(link))
            {
                size++;
            }

            foreach (var step in Grid.Neighbors)
            {
                var neighbor = cell + step;
                if (groupOfCell[neighbor] == NoGroup && Link.Joins(link, links[neighbor]))
                {
                    groupOfCell[neighbor] = number;
                    queue[length++] = (short)neighbor;
                }
            }
        }

        if (size > minimalBubbleAmount && normalPieces > 0)
        {
            groups[count++] = new(Grid.PositionOf(first), Link.ColorOf(links[start]), size, normalPieces);
        }
        else
        {
            Dissolve(length);
        }
    }

    private void Dissolve(int length)
    {
        foreach (var cell in queue.AsSpan(0, length))
        {
            groupOfCell[cell] = TooSmall;
        }
    }
}
