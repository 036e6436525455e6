/*
 * Turns a clinic into Plan, the layout to load, and Rows, a table row for each object. The
 * constructor does the work: it first settles depth orders, groups and the camera's start, which
 * the Make methods then read. Rows and plan share an object's number and its name with the
 * environment in front. The clinic should have passed the checks, since missing cameras or pin
 * targets throw here.
 */
using Pelorin.UI.MainUI;

namespace Pelorin.RoomPacker;

/// <summary>Makes of the written rooms what the game loads: the plan of the clinic, and a row for each thing to renovate.</summary>
internal sealed class Packing
{
    private const string DefaultBackground = "#A9D67A";

    private readonly Clinic clinic;
    /// <summary>
    /// Holds standing things by reference. Those that DepthSort leaves in Unsorted have no entry,
    /// and OrderOf throws for them.
    /// </summary>
    private readonly Dictionary<Thing, int> orders;
    /// <summary>
    /// The position plus 1 is the GroupId: the second group gets 2. A thing without a group isn't
    /// found, and -1 + 1 gives 0.
    /// </summary>
    private readonly List<string> groups;
    private readonly Vector2 cameraStart;

    public Packing(Clinic clinic)
    {
        this.clinic = clinic;
        orders = new DepthSort(clinic.Standing).Orders;
        groups = [.. clinic.Objects.Select(thing => GroupOf(thing.Room, thing.Entry.Item)).Where(group => group.Length > 0).Distinct()];
        // The first room with a camera decides for the whole clinic; without one, First throws.
        var camera = clinic.Rooms.Select(room => room.Camera?.Item).First(camera => camera is not null)!;
        cameraStart = Tiles.ToWorld(new(camera.Start[0], camera.Start[1]));
        Rows = [.. clinic.Objects.Select(thing => MakeRow(thing.Room, thing.Entry.Item)).OrderBy(row => row.Id)];
        // Built last, as it needs the fields above. Objects with Cells go to Tiles and the others
        // to Objects, never both. Camera points are relative to the camera's start, effect points
        // are not.
        Plan = new()
        {
            Type = EnvironmentType.Outdoor,
            Background = clinic.Rooms.Select(room => room.Background).FirstOrDefault(color => color is not null) ?? DefaultBackground,
            CameraStart = cameraStart,
            CameraMin = new(camera.Reach[0], camera.Reach[1]),
            CameraMax = new(camera.Reach[2], camera.Reach[3]),
            Pictures = [.. clinic.Pictures.Select(entry => MakePicture(entry.Item)).OrderBy(picture => picture.Order)],
            Objects = [.. clinic.Objects.Where(thing => thing.Entry.Item.Cells.Length == 0).Select(thing => MakeObject(thing.Room, thing.Entry.Item))],
            Tiles = [.. clinic.Objects.Where(thing => thing.Entry.Item.Cells.Length > 0).Select(thing => MakeTiles(thing.Room, thing.Entry.Item))],
            Waypoints = [.. new WaypointGraph(clinic.Waypoints).Planned],
            CameraPoints = [.. clinic.CameraPoints.Select(point => new PlannedPoint(point.Item.Id, point.Item.Position - cameraStart))],
            EffectPoints = [.. clinic.EffectPoints.Select(point => new PlannedPoint(point.Item.Id, point.Item.Position))],
            TaskPins = [.. clinic.TaskPins.Select(pin => MakePin(pin.Item))],
        };
    }

    public RoomPlan Plan { get; }

    public IReadOnlyList<PLAssetTemplate> Rows { get; }

    /// <summary>
    /// Prices refer to looks by their index in Looks, which is also the index in Variations, so
    /// both must keep the same order.
    /// </summary>
    private PLAssetTemplate MakeRow(RoomFile room, ObjectEntry thing) => new()
    {
        Id = thing.Id,
        Name = NameOf(room, thing),
        SpriteSortingOrder = OrderOf(thing),
        Environment = room.Environment,
        Variations = [.. thing.Looks.Select(look => $"{thing.Art}/{look}")],
        Animations = thing.Animations,
        CustomPreview = thing.Preview.Length > 0 ? $"{thing.Art}/{thing.Preview}" : "",
        GroupId = groups.IndexOf(GroupOf(room, thing)) + 1,
        Currencies =
        [
            .. thing.Coins.Select(price => new PLAssetCurrencyStruct(Array.IndexOf(thing.Looks, price.Key), CurrencyType.Coins, price.Value)),
            .. thing.Diamonds.Select(price => new PLAssetCurrencyStruct(Array.IndexOf(thing.Looks, price.Key), CurrencyType.Diamonds, price.Value)),
        ],
    };

    private PlannedPicture MakePicture(PictureEntry picture) =>
        new($"clinic/{picture.Picture}", picture.Position, OrderOf(picture), picture.Mirrored, FootprintOf(picture));

    private PlannedObject MakeObject(RoomFile room, ObjectEntry thing) =>
        new(thing.Id, NameOf(room, thing), thing.Position, thing.State, ClickPriorityOf(thing), FootprintOf(thing));

    /// <summary>
    /// Right and front are exclusive: the cells 2, 0, 4, 3 give x 2 to 3 and y 0 to 2, six tiles.
    /// Adding 0.5 takes the middle of a tile. The sorting by x + y covers the rectangles together,
    /// not one after another. For x 1 and y 2 NumberOf gives 1 + 2 * (43 % 11) = 21, its highest
    /// number.
    /// </summary>
    private static PlannedTiles MakeTiles(RoomFile room, ObjectEntry thing) => new(
        thing.Id,
        NameOf(room, thing),
        ClickPriorityOf(thing),
        [
            .. from cells in thing.Cells
               from x in Enumerable.Range(cells[0], cells[2] - cells[0])
               from y in Enumerable.Range(cells[1], cells[3] - cells[1])
               orderby x + y
               select new PlannedTile(Tiles.ToWorld(new(x + 0.5f, y + 0.5f)), NumberOf(x, y)),
        ]);

    /// <summary>
    /// First throws if no object has the number; Names reports such pins beforehand.
    /// </summary>
    private PlannedPin MakePin(PinEntry pin)
    {
        var thing = clinic.Objects.First(thing => thing.Entry.Item.Id == pin.Object).Entry.Item;
        return new(pin.Cutscene, thing.Position + Tiles.ToWorld(default, pin.Height));
    }

    /// <summary>
    /// Standing things have their order from DepthSort, starting at one Step. Other layers lie
    /// below 0 by whole Steps: Flat begins at -1 Step, Lawn at -6. Within a layer the front corner
    /// counts, so 3 and 4.5 add 60. That sum must stay below a Step, or the thing moves into the
    /// next layer's range.
    /// </summary>
    private int OrderOf(Thing thing) => thing.Layer == RoomLayer.Standing
        ? orders[thing]
        : ((int)thing.Layer - (int)RoomLayer.Standing) * DepthOrder.Step + (int)((thing.Footprint.Front.X + thing.Footprint.Front.Y) * 8);

    private static Footprint? FootprintOf(Thing thing) => thing.Layer == RoomLayer.Standing ? thing.Footprint : null;

    /// <summary>
    /// Standing things get the highest number, and floor, lawn and what is behind the house the
    /// lowest.
    /// </summary>
    private static int ClickPriorityOf(Thing thing) => thing.Layer switch
    {
        RoomLayer.Standing => -200,
        RoomLayer.Wall or RoomLayer.OnWall or RoomLayer.Flat => -250,
        _ => -300,
    };

    // Pictures of a floor take turns like the squares of a chess board; further ones of the same colour are strewn in.
    private static int NumberOf(int x, int y) => (x + y & 1) + 2 * ((x * 7 + y * 13 + x * y * 5) % 11);

    /// <summary>
    /// The environment keeps equal names in different rooms apart.
    /// </summary>
    private static string NameOf(RoomFile room, ObjectEntry thing) => $"{room.Environment}/{thing.Name}";

    /// <summary>
    /// Stays empty without a group, so that ungrouped things don't become one group per room.
    /// </summary>
    private static string GroupOf(RoomFile room, ObjectEntry thing) => thing.Group.Length > 0 ? $"{room.Environment}/{thing.Group}" : "";
}
