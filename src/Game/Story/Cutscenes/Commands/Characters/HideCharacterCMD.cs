using Assets.Scripts.Overworld.CutsceneCMDs.Commands;
using Assets.Scripts.Overworld.CutsceneCMDs.CutsceneData;

namespace Assets.Scripts.Overworld.CutsceneCMDs;

public sealed class HideCharacterCMD : BaseCmd<HideCharacterCmdData>
{
    protected override void Act() => ServiceManager.GetService<CharacterService>().ShowOrHideCharacter(Character, show: false);
}
