using Vostrel.Engine.Drawing;

namespace Pelorin.Overworld;

/// <summary>Keeps somebody who walks about in front of what is behind him.</summary>
public sealed class DepthSorting : Component, ILateUpdating
{
    private Vector2? place;

    public void LateUpdate()
    {
        if (place != Node.Position && ServiceManager.GetService<EnvironmentService>().GetCurrentEnvironment() is { } room)
        {
            place = Node.Position;
            var group = Node.Get<SortingGroup>()!;
            if (room.DepthOrder.At(Node.Position) is var order && order != group.Order)
            {
                group.Order = order;
            }
        }
    }

    protected override void Activated() => place = null;
}
