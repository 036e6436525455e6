using Vostrel.Engine.Animations;
using Vostrel.Engine.Assets;
using Vostrel.Engine.Drawing;
using Vostrel.Services.ResourceManagement;

namespace Pelorin.Overworld;

/// <summary>What things of the clinic do in cutscenes: the lanterns in the garden light up.</summary>
public sealed class AnimatedThings : IAssetSource<RoomAnimation>
{
    private const string Folder = "Assets/Art/Environments/Outdoor/Animated/";

    private static readonly string[] Lanterns = ["Outdoor/lantern", "Outdoor/lantern-by-gate", "Outdoor/lantern-by-tree"];
    private static readonly RoomAnimation LightUp = new(BuildLightUp);

    public IEnumerable<string> Names => Lanterns.Select(KeyOfLightUp);

    public RoomAnimation? Load(string name) => Names.Contains(name) ? LightUp : null;

    internal static void AddTo(TemplateCatalogue templates)
    {
        foreach (var lantern in Lanterns)
        {
            templates.Add($"{Folder}{lantern}/{lantern}.prefab", BuildLantern);
        }
    }

    private static string KeyOfLightUp(string lantern) => $"{Folder}{lantern}/light-up.anim";

    private static Node BuildLantern()
    {
        var lantern = new Node("lantern");
        lantern.Add(new SpriteView { Sprite = Art.Find("clinic/outdoor/lantern/new") });
        new Node("light", lantern) { LocalPosition = new(0, 2.2f), LocalScale = new(1.4f) }
            .Add(new SpriteView { Sprite = Art.Find("light/glow"), Color = Color.FromHex("#FFD66B") });
        return lantern;
    }

    /// <summary>It grows out of the lawn, and then its light goes on.</summary>
    private static Clip BuildLightUp(Node lantern)
    {
        var light = lantern.Children[0];
        var order = lantern.GetInAncestors<PLAsset>()!.SpriteSortingOrder;
        lantern.Get<SpriteView>()!.Order = order;
        light.Get<SpriteView>()!.Order = order + 1;
        return new Clip(1.6f)
            .ScaleY(lantern, (0, 0), (0.35f, 1.12f), (0.5f, 1))
            .Alpha(light.Get<SpriteView>()!, (0, 0), (0.7f, 0), (0.85f, 0.75f), (0.95f, 0.2f), (1.1f, 0.8f), (1.6f, 0.7f));
    }
}
