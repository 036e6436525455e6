namespace Pelorin.Overworld;

/// <summary>Somebody who can be tapped: what is seen of him, and a little around, since he may be small and on his way.</summary>
public sealed class CharacterRaycasterTarget(Puppet body) : Component, ISpriteRaycasterTarget
{
    private const float Margin = 0.15f;

    private IReadOnlyList<SpriteView>? parts;

    public int ClickPriority => ClickPriorities.Objects;

    public int? SortingOrder => Node.Get<SortingGroup>()!.Order;

    public int ExtraPriority => 0;

    public Rectangle RaycasterBounds
    {
        get
        {
            var bounds = Parts.Where(part => part.IsActive && part.Sprite != null).Select(part => part.Bounds).ToList();
            return bounds.Count == 0
                ? default
                : Rectangle.Between(bounds.Select(part => part.Min).Aggregate(Vector2.Min), bounds.Select(part => part.Max).Aggregate(Vector2.Max)).Expand(Margin);
        }
    }

    private IReadOnlyList<SpriteView> Parts => parts ??= body.Node.GetAllInChildren<SpriteView>(includeInactive: true);

    public bool SpriteHit(Vector2 world) => RaycasterBounds.Contains(world);
}
