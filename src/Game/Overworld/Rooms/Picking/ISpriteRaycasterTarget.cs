namespace Pelorin.Overworld;

/// <summary>Something in the clinic that can be tapped.</summary>
[Tracked]
public interface ISpriteRaycasterTarget
{
    Rectangle RaycasterBounds { get; }

    /// <summary>Small things go before large ones, whichever lies in front; see <see cref="ClickPriorities"/>.</summary>
    int ClickPriority { get; }

    /// <summary>Of things with the same priority the one in front counts. Floors have no place there.</summary>
    int? SortingOrder { get; }

    int ExtraPriority { get; }

    bool SpriteHit(Vector2 world);
}
