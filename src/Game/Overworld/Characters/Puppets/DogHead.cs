namespace Pelorin.Overworld;

/// <summary>The head of the player's dog, as it looks over the edge of a card.</summary>
internal static class DogHead
{
    /// <param name="scale">Units of the interface for one of the drawing.</param>
    public static PuppetPart Build(Node parent, float scale, string eyes, string muzzle)
    {
        var figure = new PuppetPart(new PuppetArt(Runtime.Current.Platform.Assets, "dog"), parent) { LocalScale = new(scale) };
        foreach (var part in new[] { "head", eyes, muzzle, "ear-left", "ear-right" })
        {
            figure.Hang(part, 0);
        }

        return figure;
    }
}
