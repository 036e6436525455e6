/*
 * Supplies the garden lanterns and the animation that lights them. AddTo registers a builder for
 * each lantern, and Load returns one shared RoomAnimation for the listed names and null for
 * others. Sharing works because BuildLightUp receives the lantern it is to animate. It finds the
 * two lights by their position among the children, so it depends on the order in which
 * BuildLantern adds them.
 */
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
        // The lamp's own light comes first, the wide shine on the floor second.
        AddLight(lantern, height: 2.2f, new(0.9f), "#FFE08A");
        AddLight(lantern, height: 0.4f, new(4.6f, 2.9f), "#FFD25E");
        return lantern;
    }

    private static void AddLight(Node lantern, float height, Vector2 scale, string color) =>
        new Node("light", lantern) { LocalPosition = new(0, height), LocalScale = scale }
            .Add(new SpriteView { Sprite = Art.Find("light/glow"), Color = Color.FromHex(color) });

    /// <summary>It grows out of the lawn, and then its light goes on and falls on the floor around it: people would only look pale.</summary>
    private static Clip BuildLightUp(Node lantern)
    {
        var (light, shine) = (lantern.Children[0].Get<SpriteView>()!, lantern.Children[1].Get<SpriteView>()!);
        // The lantern must already be below its PLAsset here. With an order of 5 it gets 5, its
        // light 6 and the shine -1, beneath both.
        var order = lantern.GetInAncestors<PLAsset>()!.SpriteSortingOrder;
        lantern.Get<SpriteView>()!.Order = order;
        light.Order = order + 1;
        shine.Order = -1;
        // The lantern overshoots to 1.12 before settling at 1. Both lights stay dark until 0.7
        // seconds, then flicker: up at 0.85, down to 0.2 at 0.95, brightest at 1.1.
        return new Clip(1.6f)
            .ScaleY(lantern, (0, 0), (0.35f, 1.12f), (0.5f, 1))
            .Alpha(light, (0, 0), (0.7f, 0), (0.85f, 0.9f), (0.95f, 0.2f), (1.1f, 1), (1.6f, 0.9f))
            .Alpha(shine, (0, 0), (0.7f, 0), (0.85f, 0.8f), (0.95f, 0.2f), (1.1f, 0.9f), (1.6f, 0.85f));
    }
}
