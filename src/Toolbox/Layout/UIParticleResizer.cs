namespace Pelorin.UI.Effects;

/// <summary>Lets the particles of its node be born all over the node, but for the margins.</summary>
public sealed class UIParticleResizer : Component, IFitsItself
{
    public Margins Margins { get; init; }

    void IFitsItself.Fit(Axis axis)
    {
        if (Node.Get<ParticleSystem>() is { } particles)
        {
            var area = ((UiNode)Node).Rectangle;
            var min = (area.Min + new Vector2(Margins.Left, Margins.Bottom)) / WorldCanvas.UnitsPerWorldUnit;
            var max = (area.Max - new Vector2(Margins.Right, Margins.Top)) / WorldCanvas.UnitsPerWorldUnit;
            particles.Shape = particles.Shape with { Center = (min + max) / 2, Size = max - min };
        }
    }
}
