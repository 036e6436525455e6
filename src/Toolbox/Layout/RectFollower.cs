/*
 * Copies the target's position and size on each late update, and does nothing but log once when
 * the target is unset or dead.
 */
namespace Utility.Ui;

/// <summary>Keeps its node where another one is, and as large.</summary>
public sealed class RectFollower : Component, ILateUpdating
{
    private bool hasComplained;

    public UiNode? Target { get; set; }

    public void LateUpdate()
    {
        if (Target is { IsAlive: true })
        {
            Node.Position = Target.Position;
            ((UiNode)Node).Size = Target.Size;
        }
        else if (!hasComplained)
        {
            // Never reset, so later losses of a target stay silent.
            hasComplained = true;
            Log.Error($"Missing follower target of \"{Node.Name}\"");
        }
    }
}
