/*
 * Works out where a node stands in the world from its local place, turn and scale, and only when
 * somebody asks. Setters merely mark the node and all below it as old through InvalidatePlacement.
 * The world getters call RefreshPlacement, which brings the ancestors up to date on its way. World
 * setters convert into the parent's space and then go through the local ones.
 */
namespace Vostrel.Engine;

public partial class Node
{
    private Vector2 localPosition;
    private Vector2 localScale = Vector2.One;
    private float localRotation;
    private float pulse = 1;
    private Matrix3x2 toWorld = Matrix3x2.Identity;
    private float worldRotation;
    private Vector2 worldScale = Vector2.One;
    /// <summary>
    /// While this is true it is true for all descendants as well, since refreshing a child
    /// refreshes its parents first. InvalidatePlacement relies on that when it stops at a node
    /// already old.
    /// </summary>
    private bool placementIsOld = true;

    /// <summary>Place in the parent's space; y grows upwards.</summary>
    public virtual Vector2 LocalPosition
    {
        get => localPosition;
        set
        {
            if (localPosition != value)
            {
                localPosition = value;
                InvalidatePlacement();
            }
        }
    }

    /// <summary>Degrees, counter-clockwise.</summary>
    public float LocalRotation
    {
        get => localRotation;
        set
        {
            if (localRotation != value)
            {
                localRotation = value;
                InvalidatePlacement();
            }
        }
    }

    public Vector2 LocalScale
    {
        get => localScale;
        set
        {
            if (localScale != value)
            {
                localScale = value;
                InvalidatePlacement();
            }
        }
    }

    /// <summary>
    /// How much larger it is seen for a moment. No part of its scale, so that both can move at the same time without harm.
    /// </summary>
    internal float Pulse
    {
        get => pulse;
        set
        {
            pulse = value;
            InvalidatePlacement();
        }
    }

    public Vector2 Position
    {
        get => ToWorld.Translation;
        set => LocalPosition = parent == null ? value : parent.ToLocal(value);
    }

    public float Rotation
    {
        get
        {
            RefreshPlacement();
            return worldRotation;
        }
        // Under a parent turned by 30 degrees, a world rotation of 90 is stored as 60.
        set => LocalRotation = parent == null ? value : value - parent.Rotation;
    }

    /// <summary>The product of all scales from the root down.</summary>
    public Vector2 WorldScale
    {
        get
        {
            RefreshPlacement();
            return worldScale;
        }
    }

    /// <summary>From this node's space to the world's.</summary>
    public Matrix3x2 ToWorld
    {
        get
        {
            RefreshPlacement();
            return toWorld;
        }
    }

    /// <summary>
    /// SetParent reads this before the move and writes it back under the new parent.
    /// </summary>
    private (Vector2 Position, float Rotation, Vector2 Scale) WorldPlacement
    {
        get => (Position, Rotation, WorldScale);
        set
        {
            Position = value.Position;
            Rotation = value.Rotation;
            var parentScale = parent?.WorldScale ?? Vector2.One;
            // World scale 6 under a parent of scale 2 gives 3. A parent scale of 0 can't be
            // divided by, so that axis becomes 0.
            LocalScale = new(
                parentScale.X == 0 ? 0 : value.Scale.X / parentScale.X,
                parentScale.Y == 0 ? 0 : value.Scale.Y / parentScale.Y);
        }
    }

    public Vector2 ToWorldPoint(Vector2 local) => Vector2.Transform(local, ToWorld);

    /// <summary>
    /// A scale of 0 flattens the matrix so that it has no inverse; the answer is then the origin.
    /// </summary>
    public Vector2 ToLocal(Vector2 world) =>
        Matrix3x2.Invert(ToWorld, out var inverse) ? Vector2.Transform(world, inverse) : Vector2.Zero;

    /// <summary>Whatever the placement of this node or of one below it was worked out from has changed.</summary>
    protected void InvalidatePlacement()
    {
        if (placementIsOld)
        {
            return;
        }

        placementIsOld = true;
        foreach (var child in children)
        {
            child.InvalidatePlacement();
        }
    }

    private void RefreshPlacement()
    {
        if (!placementIsOld)
        {
            return;
        }

        // Read through the property, because a derived class may override it.
        var position = LocalPosition;
        var (sine, cosine) = localRotation == 0 ? (0f, 1f) : MathF.SinCos(localRotation * (MathF.PI / 180));
        var seenScale = localScale * pulse;
        // The rows are the images of the x axis, the y axis and the origin. With scale (2, 3) and
        // 90 degrees, (1, 0) lands at (0, 2) and (0, 1) at (-3, 0), before the position is added.
        toWorld = new(
            seenScale.X * cosine, seenScale.X * sine,
            -seenScale.Y * sine, seenScale.Y * cosine,
            position.X, position.Y);
        worldRotation = localRotation;
        // Without the pulse, which shows only in the matrix.
        worldScale = localScale;
        if (parent != null)
        {
            // This getter refreshes the parent, so it must come before its fields are read
            // directly below.
            toWorld *= parent.ToWorld;
            worldRotation += parent.worldRotation;
            worldScale *= parent.worldScale;
        }

        placementIsOld = false;
    }
}
