/*
 * Keeps a line between neighbouring plain pieces of one group. Changed groups and a selected
 * booster mark the lines as outdated; Update then waits until the game is running, unwon and at
 * rest with no booster selected before it calls DrawAll. Before that check, each update takes away
 * lines whose pieces have left their cells. DrawAll keeps the lines that are still right and adds
 * the missing ones. Lines are borrowed from a pool, and TakeAway is their way back.
 */
namespace Pelorin.BubbleMinigame;

/// <summary>Joins the pieces of every group that can be tapped, as soon as the board has come to rest.</summary>
public sealed class LineDrawerService : Component, IService, IUpdating
{
    private const float FadeOutSeconds = 1;

    /// <summary>
    /// Only one end of a pair looks for the other: the lower piece finds the upper one through Top,
    /// and the upper one does not look down. With opposite sides listed too, a pair would be drawn
    /// twice, as IsDrawn takes (a, b) and (b, a) for different lines.
    /// </summary>
    private static readonly Direction[] OwnedSides = [Direction.Top, Direction.TopRight, Direction.BottomRight];

    private readonly List<LineDrawer> lines = [];
    private readonly Pool<LineDrawer> pool = new(static () => new Node("Line", Game.Board).Add<LineDrawer>(), static line => line.Deactivate());
    private bool isOutdated;

    private static GameService Game => ServiceManager.GetService<GameService>();

    private static BoosterService Boosters => ServiceManager.GetService<BoosterService>();

    private static BubbleService Board => ServiceManager.GetService<BubbleService>();

    public void OnAllRegistered()
    {
        Game.GroupsChanged += () => isOutdated = true;
        Game.OnWonDetected += FadeoutAllLineDrawers;
        Boosters.BoosterSelected += MakeWayForBooster;
    }

    public void OnUnRegister() => Enabled = false;

    /// <summary>Lines go with their pieces, and all come back together.</summary>
    void IUpdating.Update()
    {
        for (var i = lines.Count - 1; i >= 0; i--)
        {
            if (!lines[i].Holds)
            {
                TakeAway(i);
            }
        }

        // The mark stays set until every condition is met, so a change in the middle of a fall is
        // drawn by a later update.
        if (isOutdated && !Boosters.AnyBoosterSelected && Game.HasStarted && !Game.PreGameHasBeenWon && Game.Motion.IsAtRest && Game.Playback.IsEmpty)
        {
            isOutdated = false;
            DrawAll();
        }
    }

    /// <summary>
    /// Only the opacity goes. The lines stay in the list until Update finds that their pieces no
    /// longer hold.
    /// </summary>
    public void FadeoutAllLineDrawers()
    {
        foreach (var line in lines)
        {
            line.FadeOut(FadeOutSeconds);
        }
    }

    public void TurnOffAllLineDrawers() => TurnOffAllLineDrawersExcept([]);

    /// <summary>Leaves only the lines that touch one of these pieces, until the board changes.</summary>
    public void TurnOffAllLineDrawersExcept(IReadOnlyCollection<Bubble> bubbles)
    {
        for (var i = lines.Count - 1; i >= 0; i--)
        {
            if (!bubbles.Contains(lines[i].Bubbles.Owner) && !bubbles.Contains(lines[i].Bubbles.Other))
            {
                TakeAway(i);
            }
        }
    }

    /// <summary>With a booster in hand, single pieces are tapped.</summary>
    private void MakeWayForBooster(BoosterType booster)
    {
        // Marked for None as well, so that the lines return once the booster is put down.
        isOutdated = true;
        if (booster != BoosterType.None)
        {
            TurnOffAllLineDrawers();
        }
    }

    private void TakeAway(int index)
    {
        // The line must be released before its slot is overwritten. For the last index the copy
        // changes nothing, and the removal does the work.
        pool.Release(lines[index]);
        lines[index] = lines[^1];
        lines.RemoveAt(lines.Count - 1);
    }

    private void DrawAll()
    {
        for (var i = lines.Count - 1; i >= 0; i--)
        {
            // Pieces that have stayed in place can still have ended up in different groups, which
            // Holds does not notice.
            if (!AreInOneGroup(lines[i].Bubbles.Owner.Position, lines[i].Bubbles.Other.Position))
            {
                TakeAway(i);
            }
        }

        foreach (var (position, bubble) in Board.Bubbles)
        {
            foreach (var side in OwnedSides)
            {
                if (Board.Bubbles.TryGetValue(side.From(position), out var other)
                    && AreInOneGroup(position, other.Position) && !IsDrawn(bubble, other))
                {
                    Draw(bubble, other);
                }
            }
        }
    }

    /// <summary>
    /// A cell without a piece fails the pattern, so groups are looked up only for two plain pieces.
    /// </summary>
    private static bool AreInOneGroup(BubblePosition one, BubblePosition other) =>
        Game.Play.Board[one] is { Type.IsPlain: true } && Game.Play.Board[other] is { Type.IsPlain: true }
        && Game.Play.Groups.TryFind(one, out var group) && Game.Play.Groups.TryFind(other, out var otherGroup) && group == otherGroup;

    private bool IsDrawn(Bubble owner, Bubble other)
    {
        foreach (var line in lines)
        {
            if (line.Bubbles == (owner, other))
            {
                return true;
            }
        }

        return false;
    }

    private void Draw(Bubble owner, Bubble other)
    {
        var line = pool.Allocate();
        lines.Add(line);
        line.Initialize(owner, other);
    }
}
