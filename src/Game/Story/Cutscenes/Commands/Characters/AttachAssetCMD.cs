/*
 * Loads a prop picture by name and, once the load calls back, hangs it as a new node on a
 * character's bone.
 */
namespace Assets.Scripts.Overworld.CutsceneCMDs;

/// <summary>Somebody takes a thing, or puts it on.</summary>
public sealed class AttachAssetCMD : BaseCmd<AttachAssetCmdData>
{
    protected override void Act() => ServiceManager.GetService<ResourceService>().LoadRessource<Sprite>(Give, $"props/{Data.AssetName}");

    private void Give(Sprite? picture)
    {
        if (picture == null || ServiceManager.GetService<CharacterBonesService>().GetBoneForCharacter(Character, Data.Bone) is not { } bone)
        {
            Report($"{Character} can't take \"{Data.AssetName}\".");
            return;
        }

        // The node bears the asset's name because DetachAssetCMD looks for that name before it
        // takes the thing off.
        var thing = new Node(Data.AssetName, bone.UpPosition);
        thing.Add(new SpriteView { Sprite = picture });
        bone.CurrentCharacterAsset = thing.Add<CharacterAsset>();
    }
}
