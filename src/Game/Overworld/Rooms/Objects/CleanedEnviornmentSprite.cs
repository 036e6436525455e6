/*
 * Asks for one sprite when its node is created and hands it to the SpriteView beside it; IsLoading
 * stays true until the answer comes.
 */
namespace Pelorin.Overworld;

/// <summary>Gives a thing that never changes its picture.</summary>
public sealed class CleanedEnviornmentSprite(string sprite) : Component
{
    public bool IsLoading { get; private set; } = true;

    protected override void Created() => ServiceManager.GetService<ResourceService>().LoadRessource<Sprite>(
        picture =>
        {
            Node.Get<SpriteView>()!.Sprite = picture;
            IsLoading = false;
        },
        sprite);
}
