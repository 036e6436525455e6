namespace Pelorin.Overworld;

/// <summary>The places of one character where things can be fixed.</summary>
public sealed class CharacterBones(CharacterId id, Puppet body) : Component
{
    private readonly Dictionary<CharacterBoneType, CharacterBone> bones = [];

    public CharacterId CharacterId => id;

    public CharacterBone GetCharacterBoneOfType(CharacterBoneType type) =>
        bones.TryGetValue(type, out var bone) ? bone : bones[type] = new(type, body.FindBone(type));

    /// <summary>Also what somebody held when he took something else.</summary>
    public void DropEverything()
    {
        foreach (var bone in bones.Values)
        {
            bone.UpPosition.GetAllInChildren<CharacterAsset>(includeInactive: true).ForEach(thing => thing.Node.Destroy());
            bone.CurrentCharacterAsset = null;
        }
    }
}
