/*
 * Marks a thing of the clinic together with its whole group, and throws sparkles over them. On
 * hangs a node beside the thing, with a pulsing halo for each member that is no floor, and
 * remembers the group so that Sparkle can reach it later. Celebrate needs no spotlight and throws
 * more sparkles; both work through Hop and Throw.
 */
namespace Pelorin.Overworld;

/// <summary>Shows the player which thing of the clinic is meant. It goes when its node is destroyed.</summary>
public sealed class Spotlight : Component
{
    private const float BeatSeconds = 1.4f;
    private const float Dimmest = 0.35f;

    private static readonly Color Light = Color.FromHex("#FFF3B0");

    private IReadOnlyList<PLAsset> things = [];

    public static Spotlight On(PLAsset thing)
    {
        var node = new Node("spotlight", thing.Node.Parent);
        var spotlight = node.Add(new Spotlight { things = [.. thing.WholeGroup] });
        // Floors get no halo, as they are built without a View; they stay in the list, so Sparkle
        // still reaches them.
        foreach (var lit in spotlight.things.Where(thing => thing is not PLAssetTile))
        {
            var halo = node.Add(new Halo(lit.View) { Color = Light.WithAlpha(Dimmest), Order = lit.SpriteSortingOrder - 1 });
            // One beat is 0.7 seconds up to full light and 0.7 back to 0.35, where the halo began,
            // so the loop has no jump.
            new Sequence(node)
                .Append(halo.FadeTo(1, BeatSeconds / 2).SetEase(Ease.InOutSine))
                .Append(halo.FadeTo(Dimmest, BeatSeconds / 2).SetEase(Ease.InOutSine))
                .SetLoops();
        }

        return spotlight;
    }

    /// <summary>The thing has just been changed, for good.</summary>
    public static void Celebrate(PLAsset thing)
    {
        foreach (var changed in thing.WholeGroup)
        {
            Hop(changed);
            Throw(changed, 34);
        }
    }

    /// <summary>It shows another look.</summary>
    public void Sparkle()
    {
        foreach (var thing in things)
        {
            Hop(thing);
            Throw(thing, 10);
        }
    }

    private static void Hop(PLAsset thing)
    {
        Runtime.Tweens.CompleteAll(thing);
        thing.Node.PunchScale(new Vector2(0.06f, -0.08f), 0.4f, vibrato: 6, elasticity: 0.7f);
    }

    private static void Throw(PLAsset thing, int count)
    {
        var area = thing.Area;
        // Hung beside the thing and not under it, so that the hop doesn't stretch the sparkles.
        var sparkles = new Node("sparkles", thing.Node.Parent) { Position = area.Center };
        sparkles.Add(new ParticleSystem
        {
            Order = thing.SpriteSortingOrder + 1,
            Sprites = Art.FindEffects("twinkle", "star", "spark"),
            Duration = 0.2f,
            Burst = new(0, count),
            Shape = new() { Size = area.Size * 0.9f, IsRound = true },
            Lifetime = new(0.5f, 1.1f),
            Speed = new(0.6f, 3.2f),
            Size = new(0.5f, 1.3f),
            Spin = new(-200, 200),
            Drag = 2,
            Growth = (1, 0),
            StartColor = ParticleColor.Between(Color.FromHex("#FFF6B0"), Color.FromHex("#FFC62E")),
        });
        // The longest-lived sparkle is gone well before: 0.2 seconds of throwing and 1.1 of life
        // make 1.3.
        sparkles.DestroyAfter(2);
    }
}
