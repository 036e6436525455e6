using System.Collections;

namespace Assets.Scripts.Overworld.CutsceneCMDs;

/// <summary>Lets something fly around somebody, until the last of it has gone.</summary>
public sealed class PlayCharacterEffectCmd : BaseCmd<PlayCharacterEffectCmdData>
{
    protected override IEnumerator Play()
    {
        yield return ServiceManager.GetService<ResourceService>().LoadRessource<NodeTemplate>(CutsceneEffects.KeyOf(Data.EffectName), out var effect);
        if (effect.Asset == null || ServiceManager.GetService<CharacterBonesService>().GetBoneForCharacter(Character, Data.Bone) is not { } bone)
        {
            Report($"there is no effect \"{Data.EffectName}\" for {Character}.");
            yield break;
        }

        var node = effect.Asset.Build();
        node.Parent = bone.UpPosition;

        // As large around a kitten as around anybody else.
        node.LocalScale = Vector2.One / bone.UpPosition.WorldScale;
        node.Rotation = 0;
        node.Get<ParticleSystem>()!.Stopped += node.Destroy;
        while (node is { IsAlive: true, ActiveInHierarchy: true })
        {
            yield return null;
        }
    }
}
