/*
 * Builds a scene of the whole clinic from the room plan, with a picture for each thing that the
 * wanted look shows. Build places the camera and the fixed pictures, then the things and the tiled
 * floors, whose rows are found by ConfigId in the sheet. LookOf decides the number of the look for
 * a row, and PictureOf turns that into the name of a sprite or, for floors, of a folder.
 */
using System.Numerics;
using Pelorin.Faults;
using Pelorin.Overworld;
using Pelorin.PelorinConfig;
using Vostrel.Engine;
using Vostrel.Engine.Assets;
using Vostrel.Engine.Drawing;
using Vostrel.Engine.Json;

namespace Pelorin.Gallery;

/// <summary>The whole clinic with all things in one look, for people who draw or place them.</summary>
internal sealed class ClinicView
{
    /// <summary>Half the height that is seen.</summary>
    public const float UsualZoom = 15;

    private static readonly string[] Looks = ["old", "half", "cosy", "fresh", "classic", "mixed"];

    private readonly AssetLibrary assets;
    private readonly Dictionary<int, PLAssetTemplate> rows;
    private readonly string look;

    private ClinicView(Runtime runtime, string look)
    {
        // Checked here because LookOf has no case for unknown names and would treat them like
        // "mixed".
        this.look = Looks.Contains(look) ? look : ToolArgument.Refuse<string>($"There is no \"{look}\", only {string.Join(", ", Looks)}.");
        assets = runtime.Platform.Assets;
        rows = Read<PLAssetTemplate[]>("sheets/PLAssets").ToDictionary(row => row.Id);
    }

    public static void Build(Runtime runtime, string look, float zoom)
    {
        var view = new ClinicView(runtime, look);
        var plan = view.Read<RoomPlan>(RoomPlan.Key);
        runtime.Renderer.Background = Color.FromHex(plan.Background);
        var camera = new Node("camera") { Position = plan.CameraStart };
        camera.Spawn().Add<Camera>().HalfHeight = zoom;
        foreach (var picture in plan.Pictures)
        {
            view.Show(picture.Sprite, picture.Position, picture.Order).FlipX = picture.IsMirrored;
        }

        foreach (var thing in plan.Objects)
        {
            view.Show(thing);
        }

        foreach (var floor in plan.Tiles)
        {
            view.Show(floor);
        }
    }

    private void Show(PlannedObject thing)
    {
        // Rubbish has only its shabby look; what comes instead is not there at first.
        var row = rows[thing.ConfigId];
        // Things that start out invisible appear only in a renovated look. The others go missing
        // there if they have a single variation: in "cosy", rubbish has look 1 and nothing to show
        // for it.
        var isShown = thing.State == PLAssetState.Invisible ? LookOf(row) > 0 : LookOf(row) == 0 || row.Variations.Length > 1;
        if (isShown)
        {
            Show(PictureOf(row), thing.Position, row.SpriteSortingOrder);
        }
    }

    private void Show(PlannedTiles floor)
    {
        var row = rows[floor.ConfigId];
        var pictures = assets.NamesIn<Sprite>(PictureOf(row));
        foreach (var cell in floor.Cells)
        {
            // Numbers beyond the count start over: cell 7 with 3 pictures gets picture 1. A floor
            // with cells needs at least one picture, or the division fails.
            Show(pictures[cell.Number % pictures.Count], cell.Position, row.SpriteSortingOrder);
        }
    }

    private SpriteView Show(string sprite, Vector2 position, int order) =>
        new Node(sprite) { Position = position }.Spawn().Add(new SpriteView { Sprite = assets.Get<Sprite>(sprite), Order = order });

    /// <summary>
    /// A row with fewer variations than the look asks for uses its last one, so two variations in
    /// "classic" give number 1.
    /// </summary>
    private string PictureOf(PLAssetTemplate row) =>
        $"{RoomArt.FolderOf(row.Environment)}/{row.Variations[Math.Min(LookOf(row), row.Variations.Length - 1)]}";

    /// <summary>
    /// Rows of one group share a look, since the group's id is used in place of their own. "half"
    /// keeps two of five ids old: 6 % 5 = 1 gives 0, while 4 goes on to the last case, where 4 * 7
    /// % 3 = 1 gives look 2. That case, also used for "mixed", yields 1 to 3 and depends on the id
    /// alone, so each run gives the same picture.
    /// </summary>
    private int LookOf(PLAssetTemplate row) => look switch
    {
        "old" => 0,
        "cosy" => 1,
        "fresh" => 2,
        "classic" => 3,
        "half" when (row.GroupId > 0 ? row.GroupId : row.Id) % 5 < 2 => 0,
        _ => 1 + (row.GroupId > 0 ? row.GroupId : row.Id) * 7 % 3,
    };

    private T Read<T>(string name) where T : class =>
        JsonText.Read<T>(File.ReadAllBytes(ContentFolder.BesideProgram().FileOf(name)!))!;
}
