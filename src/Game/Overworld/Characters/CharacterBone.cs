namespace Pelorin.Overworld;

/// <summary>Carries one thing at a time.</summary>
public sealed class CharacterBone(CharacterBoneType type, Node place)
{
    public CharacterBoneType BoneType => type;

    /// <summary>What is carried hangs from here.</summary>
    public Node UpPosition => place;

    public CharacterAsset? CurrentCharacterAsset { get; set; }

    public void DetachAsset()
    {
        CurrentCharacterAsset?.Node.Destroy();
        CurrentCharacterAsset = null;
    }
}
