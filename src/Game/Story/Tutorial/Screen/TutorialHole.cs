namespace Pelorin.UI.Tutorial;

/// <summary>Lets the player see and tap a part of the game through the dark.</summary>
public sealed class TutorialHole : Component
{
    private bool isRound;
    private float size;
    private Follower follower = null!;

    private UiNode Sheet => (UiNode)Node;

    internal static TutorialHole Build(Node parent, bool isRound)
    {
        var hole = new UiNode(isRound ? "round hole" : "oval hole", parent) { Active = false };
        hole.Add(new SpriteMask { Sprite = Art.Find("effects/dot") });
        return hole.Add(new TutorialHole { isRound = isRound, follower = hole.Add<Follower>() });
    }

    /// <param name="scale">1 just fits the target.</param>
    /// <param name="follows">Stays with a target that moves.</param>
    public void Open(UiNode target, float scale, bool follows)
    {
        size = scale;
        Node.Active = true;
        follower.Follow(() => Fit(target));
        if (!follows)
        {
            follower.Stop();
        }
    }

    public void Close() => Node.Active = false;

    internal bool Contains(Vector2 world) => IsActive && (Sheet.ToLocal(world) / (Sheet.Size / 2)).LengthSquared() < 1;

    private Vector2 Fit(UiNode target)
    {
        var bounds = target.WorldBounds;
        var fitted = bounds.Size / Node.Parent!.WorldScale * size;
        Sheet.Size = isRound ? new(Math.Max(fitted.X, fitted.Y)) : fitted;
        return bounds.Center;
    }
}
