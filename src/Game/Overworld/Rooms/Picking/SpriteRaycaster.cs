namespace Pelorin.Overworld;

/// <summary>
/// Finds what the player means in the crowded clinic: the lamp before the shelf before the wall, and never the empty
/// corner of a picture.
/// </summary>
[Tracked]
public sealed class SpriteRaycaster : Component
{
    /// <summary>None outside of the clinic.</summary>
    public static SpriteRaycaster? Instance => Runtime.Active<SpriteRaycaster>().First;

    /// <summary>During cutscenes there is nothing to tap.</summary>
    public Node? Raycast(Vector2 screen)
    {
        if (Camera.Main is not { } camera || ServiceManager.FindService<CmdListService>() is not { ListRunning: false })
        {
            return null;
        }

        var world = camera.ToWorld(screen);
        ISpriteRaycasterTarget? best = null;
        foreach (var target in Runtime.Active<ISpriteRaycasterTarget>())
        {
            if (target.RaycasterBounds.Contains(world) && target.SpriteHit(world) && (best == null || Beats(target, best)))
            {
                best = target;
            }
        }

        return ((Component?)best)?.Node;
    }

    private static bool Beats(ISpriteRaycasterTarget target, ISpriteRaycasterTarget best) =>
        target.ClickPriority > best.ClickPriority
        || (target.ClickPriority == best.ClickPriority && target.SortingOrder > best.SortingOrder)
        || target.ExtraPriority > best.ExtraPriority;
}
