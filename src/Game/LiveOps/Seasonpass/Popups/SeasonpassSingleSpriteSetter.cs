namespace Pelorin.Utility.SpriteVariants;

/// <summary>Gives the image on its node the look that it has in the running season.</summary>
public sealed class SeasonpassSingleSpriteSetter(string label) : Component
{
    private static readonly SpriteLibrary Pictures = new("seasons");

    protected override void Activated() =>
        Node.Get<Image>()!.Sprite = Pictures.Find(ServiceManager.GetService<SeasonpassService>().SeasonName, label);
}
