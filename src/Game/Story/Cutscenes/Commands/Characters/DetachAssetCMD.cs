/*
 * Takes a thing off a character's bone, but only if the name of the node held there contains the
 * given asset name.
 */
namespace Assets.Scripts.Overworld.CutsceneCMDs;

public sealed class DetachAssetCMD : BaseCmd<DetachAssetCmdData>
{
    protected override void Act()
    {
        var bone = ServiceManager.GetService<CharacterBonesService>().GetBoneForCharacter(Character, Data.Bone);
        // Without a bone or a held thing the comparison is null, not true, so nothing happens.
        if (bone?.CurrentCharacterAsset?.Node.Name.Contains(Data.AssetName) == true)
        {
            bone.DetachAsset();
        }
    }
}
