/*
 * Carries the settings of the commands for effects and sounds, as records that cannot change after
 * creation; a name left out is empty, not null.
 */
namespace Assets.Scripts.Overworld.CutsceneCMDs.CutsceneData;

public sealed record PlayCharacterEffectCmdData : BaseCmdData
{
    public string EffectName { get; init; } = "";

    public CharacterBoneType Bone { get; init; }
}

public sealed record PlayEffectCmdData : BaseCmdData
{
    public string EffectName { get; init; } = "";

    public int EffectPointId { get; init; }
}

public sealed record PlaySoundCmdData : BaseCmdData
{
    public SoundEnum SoundClip { get; init; }
}
