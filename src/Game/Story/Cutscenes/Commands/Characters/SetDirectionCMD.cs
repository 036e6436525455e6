using Assets.Scripts.Overworld.CutsceneCMDs.Commands;
using Assets.Scripts.Overworld.CutsceneCMDs.CutsceneData;

namespace Assets.Scripts.Overworld.CutsceneCMDs;

public sealed class SetDirectionCMD : BaseCmd<SetDirectionCmdData>
{
    protected override void Act() => ServiceManager.GetService<CharacterService>().SetLookDirection(Character, Data.Direction);
}
