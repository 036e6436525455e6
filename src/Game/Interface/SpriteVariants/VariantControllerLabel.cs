namespace Pelorin.Utility.SpriteVariants;

/// <summary>The name under which a picture is found in each look; without it, the name of its node.</summary>
public sealed class VariantControllerLabel(string label) : Component
{
    public string Label => label;
}
