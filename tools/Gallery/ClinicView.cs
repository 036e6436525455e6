using System.Numerics;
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
    private const float UsualZoom = 15;

    private readonly AssetLibrary assets;
    private readonly Dictionary<int, PLAssetTemplate> rows;
    private readonly string look;

    private ClinicView(Runtime runtime, string look)
    {
        this.look = look;
        assets = runtime.Platform.Assets;
        rows = Read<PLAssetTemplate[]>("sheets/PLAssets").ToDictionary(row => row.Id);
    }

    public static void Build(Runtime runtime, string look, float zoom)
    {
        var view = new ClinicView(runtime, look);
        var plan = view.Read<RoomPlan>(RoomPlan.Key);
        runtime.Renderer.Background = Color.FromHex(plan.Background);
        var camera = new Node("camera") { Position = plan.CameraStart };
        camera.Spawn().Add<Camera>().HalfHeight = zoom > 0 ? zoom : UsualZoom;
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
        var row = rows[thing.ConfigId];
        if (LookOf(row) is { } variation && !(thing.State == PLAssetState.Invisible && look == "old"))
        {
            Show($"{RoomArt.FolderOf(row.Environment)}/{variation}", thing.Position, row.SpriteSortingOrder);
        }
    }

    private void Show(PlannedTiles floor)
    {
        var row = rows[floor.ConfigId];
        var pictures = assets.NamesIn<Sprite>($"{RoomArt.FolderOf(row.Environment)}/{LookOf(row)}");
        foreach (var cell in floor.Cells)
        {
            Show(pictures[cell.Number % pictures.Count], cell.Position, row.SpriteSortingOrder);
        }
    }

    private SpriteView Show(string sprite, Vector2 position, int order) =>
        new Node(sprite) { Position = position }.Spawn().Add(new SpriteView { Sprite = assets.Get<Sprite>(sprite), Order = order });

    // What has only its shabby look is rubbish, which is gone once the clinic is renovated.
    private string? LookOf(PLAssetTemplate row)
    {
        var number = look switch
        {
            "old" => 0,
            "cosy" => 1,
            "fresh" => 2,
            "classic" => 3,
            "half" => row.Id % 5 < 2 ? 0 : 1 + row.Id * 7 % 3,
            _ => 1 + row.Id * 7 % 3,
        };
        return number == 0 || row.Variations.Length > 1 ? row.Variations[Math.Min(number, row.Variations.Length - 1)] : null;
    }

    private T Read<T>(string name) where T : class =>
        JsonText.Read<T>(File.ReadAllBytes(ContentFolder.BesideProgram().FileOf(name)!))!;
}
