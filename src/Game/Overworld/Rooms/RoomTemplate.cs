/*
 * Builds the node tree of the clinic from the current RoomPlan. Build is the way in: it throws if
 * there is no plan, else it makes a template whose methods all hang their nodes under the one room
 * node, which BuildRoom returns. Pictures ask for their sprites themselves, while things and
 * floors only get their first look here and show it once PLAsset.Setup runs.
 */
namespace Pelorin.Overworld;

/// <summary>Builds the clinic as it is planned.</summary>
internal sealed class RoomTemplate
{
    private readonly Node room = new("clinic");
    private readonly RoomPlan plan;

    private RoomTemplate(RoomPlan plan) => this.plan = plan;

    public static Node Build() => new RoomTemplate(RoomPlan.Current ?? throw new FileNotFoundException(RoomPlan.Key)).BuildRoom();

    private Node BuildRoom()
    {
        // Collects what stands on the ground, with its order: pictures carry theirs in the plan,
        // objects have it in their config row. What has no footprint is dropped first, so Value
        // can't fail below.
        var standing = plan.Pictures.Select(picture => (picture.Footprint, picture.Order))
            .Concat(plan.Objects.Select(thing => (thing.Footprint, OrderOf(thing.ConfigId))))
            .Where(thing => thing.Footprint != null)
            .Select(thing => (thing.Footprint!.Value, thing.Item2));
        room.Add(new Environment
        {
            CameraBox = Rectangle.Between(plan.CameraMin, plan.CameraMax),
            DepthOrder = new(standing),
        });
        AddPictures();
        AddThings();
        AddWaypoints();
        foreach (var point in plan.CameraPoints)
        {
            new Node($"camera point {point.Id}", room) { LocalPosition = point.Position }.Add(new CameraPoint { Id = point.Id });
        }

        foreach (var point in plan.EffectPoints)
        {
            new Node($"effect point {point.Id}", room) { LocalPosition = point.Position }.Add(new EffectPoint { Id = point.Id });
        }

        foreach (var pin in plan.TaskPins)
        {
            var node = TaskPin.Build(pin.Cutscene);
            node.Parent = room;
            node.LocalPosition = pin.Position;
        }

        return room;
    }

    /// <summary>
    /// An object without a row counts as 0, the same order that PLAsset has with its empty row.
    /// </summary>
    private static int OrderOf(int configId) =>
        Config.Get<PLAssetTemplate>(ConfigIds.PLAssetTemplate, configId)?.SpriteSortingOrder ?? 0;

    private void AddPictures()
    {
        foreach (var picture in plan.Pictures)
        {
            var node = new Node(picture.Sprite, room) { LocalPosition = picture.Position };
            // Has to be on the same node as CleanedEnviornmentSprite, which looks for it there
            // when the picture arrives.
            node.Add(new SpriteView { Order = picture.Order, FlipX = picture.IsMirrored });
            node.Add(new CleanedEnviornmentSprite(picture.Sprite));
        }
    }

    private void AddThings()
    {
        foreach (var thing in plan.Objects)
        {
            var node = new Node(thing.Name, room) { LocalPosition = thing.Position };
            // View and target both start disabled, and PLAsset enables them together once it has a
            // sprite, so until then there is nothing to see or to tap.
            var view = node.Add(new SpriteView { Enabled = false });
            var target = node.Add(new SpriteRaycasterTarget(view) { ClickPriority = thing.ClickPriority, Enabled = false });
            node.Add(new PLAsset
            {
                ConfigId = thing.ConfigId,
                FirstLook = new() { Name = thing.Name, State = thing.State },
                View = view,
                Target = target,
            });
            node.Add<RenovationTap>();
        }

        foreach (var floor in plan.Tiles)
        {
            var node = new Node(floor.Name, room);
            var map = node.Add(new TileMap(floor.Cells));
            // Unlike the target of an object it starts enabled, as it asks the cells and not a
            // picture.
            node.Add(new TileRaycasterTarget(map) { ClickPriority = floor.ClickPriority });
            // View and Target are left out because PLAssetTile has its own Area and Show, which
            // use the tile map. The state isn't set either and is therefore Unrenovated, the zero
            // of its enum.
            node.Add(new PLAssetTile { ConfigId = floor.ConfigId, FirstLook = new() { Name = floor.Name }, Tilemap = map });
            node.Add<RenovationTap>();
        }
    }

    private void AddWaypoints()
    {
        // All waypoints are made before any is linked, since waypoint 1 may name 5 as its
        // neighbour before 5 has had its turn. An id that is planned twice throws here.
        var waypoints = plan.Waypoints.ToDictionary(
            planned => planned.Id,
            planned => new Node($"waypoint {planned.Id}", room) { LocalPosition = planned.Position }.Add(
                new Waypoint { Id = planned.Id, IsCutscenesOnly = planned.IsCutscenesOnly }));
        foreach (var planned in plan.Waypoints)
        {
            // Links go one way: if 1 names 5, then 5 leads back only if it names 1 too. A
            // neighbour that isn't planned throws.
            waypoints[planned.Id].Neighbours.AddRange(planned.Neighbours.Select(id => waypoints[id]));
        }
    }
}
