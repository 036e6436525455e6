/*
 * Takes the sorting order from the room's depth order at the character's position, after the
 * frame's other updates, and only when that position has changed.
 */
namespace Pelorin.Overworld;

/// <summary>Keeps somebody who walks about in front of what is behind him.</summary>
public sealed class DepthSorting : Component, ILateUpdating
{
    private readonly EnvironmentService rooms = ServiceManager.GetService<EnvironmentService>();
    private Vector2? place;

    public void LateUpdate()
    {
        // Without a room the place isn't stored, so the next frame tries again.
        if (place != Node.Position && rooms.GetCurrentEnvironment() is { } room)
        {
            place = Node.Position;
            var group = Node.Get<SortingGroup>()!;
            if (room.DepthOrder.At(Node.Position) is var order && order != group.Order)
            {
                group.Order = order;
            }
        }
    }

    /// <summary>
    /// Forgetting the place makes the next LateUpdate sort anew, even if nobody moved.
    /// </summary>
    protected override void Activated() => place = null;
}
