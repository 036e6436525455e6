/*
 * Looks characters up by id in a public list and asks the match for its bone, which CharacterBones
 * makes on first request. Null means that no listed character has the id.
 */
namespace Pelorin.Overworld;

/// <summary>Finds where characters can carry things.</summary>
public sealed class CharacterBonesService : Component, IService
{
    public List<CharacterBones> CharacterObjects { get; } = [];

    public CharacterBones? GetCharacterFromId(CharacterId id) => CharacterObjects.Find(bones => bones.CharacterId == id);

    public CharacterBone? GetBoneForCharacter(CharacterId id, CharacterBoneType type) =>
        GetCharacterFromId(id)?.GetCharacterBoneOfType(type);
}
