namespace Vostrel.Engine.Drawing;

/// <summary>
/// Lies in the world, as large as what the camera shows: 100 of its units are one of the world at any zoom, so that
/// pieces can fly between the board and the interface.
/// </summary>
public sealed class WorldCanvas : Canvas
{
    public const float UnitsPerWorldUnit = 100;

    private protected override void Place(View view) => Place(view, UnitsPerWorldUnit);
}
