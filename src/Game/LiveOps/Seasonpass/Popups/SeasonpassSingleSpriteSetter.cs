namespace Pelorin.Utility.SpriteVariants;

/// <summary>Gives the image on its node the look that it has in the running season.</summary>
public sealed class SeasonpassSingleSpriteSetter(string label) : Component
{
    protected override void Activated() =>
        Node.Get<Image>()!.Sprite = SeasonpassService.Pictures.Find(ServiceManager.GetService<SeasonpassService>().SeasonName, label);
}
