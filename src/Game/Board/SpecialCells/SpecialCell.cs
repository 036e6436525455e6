/*
 * Base of the things that lie under board cells, and the way they get there. PlaceAll walks the
 * level's segments, and Place gives each match a position and a node before it calls Setup.
 * Subclasses build their pictures in Setup with Show.
 */
namespace Pelorin.BubbleMinigame;

/// <summary>Something that lies under a cell of the board.</summary>
public abstract class SpecialCell : Component
{
    public BubblePosition Position { get; private set; }

    /// <summary>Lays one under every cell that the level marks with that type.</summary>
    internal static Dictionary<BubblePosition, T> PlaceAll<T>(SpecialCellType type) where T : SpecialCell, new()
    {
        var cells = new Dictionary<BubblePosition, T>();
        foreach (var segment in ServiceManager.GetService<LevelService>().Record.Segments)
        {
            // StarSpecialCellData needs an entry for each index below MaxSpawns; null entries are
            // skipped.
            for (var i = 0; i < segment.MaxSpawns; i++)
            {
                if (segment.StarSpecialCellData[i] is { } data && data.Type == type)
                {
                    // Should two entries share a position, the dictionary keeps the later one.
                    cells[segment.PositionOf(i)] = Place(segment.PositionOf(i), data, new T());
                }
            }
        }

        return cells;
    }

    internal static T Place<T>(BubblePosition position, SpecialCellData data, T cell) where T : SpecialCell
    {
        cell.Position = position;
        // Comes before Setup, because Show hangs its pictures on the cell's node.
        new Node($"{data.Type} C: {position.Column} R: {position.Row}", ServiceManager.GetService<GameService>().Board) { LocalPosition = position.ToWorld() }.Add(cell);
        cell.Setup(data);
        return cell;
    }

    protected abstract void Setup(SpecialCellData data);

    protected SpriteView Show(string picture, int order, Node? node = null) =>
        (node ?? Node).Add(new SpriteView { Sprite = Art.Find("level/cells/" + picture), Order = order });
}
