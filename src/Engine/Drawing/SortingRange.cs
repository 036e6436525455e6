namespace Vostrel.Engine.Drawing;

/// <summary>From a place behind (not included) to one in front (included).</summary>
public readonly record struct SortingRange(Layer BackLayer, int BackOrder, Layer FrontLayer, int FrontOrder)
{
    public SortingRange(Layer layer, int backOrder, int frontOrder)
        : this(layer, backOrder, layer, frontOrder)
    {
    }

    public bool Contains(Layer layer, int order) =>
        (layer, order).CompareTo((BackLayer, BackOrder)) > 0 && (layer, order).CompareTo((FrontLayer, FrontOrder)) <= 0;
}
