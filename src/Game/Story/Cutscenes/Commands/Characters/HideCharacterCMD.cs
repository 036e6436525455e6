/*
 * Hides a character through the character service and ignores the result of the call.
 */
namespace Assets.Scripts.Overworld.CutsceneCMDs;

public sealed class HideCharacterCMD : BaseCmd<HideCharacterCmdData>
{
    protected override void Act() => ServiceManager.GetService<CharacterService>().ShowOrHideCharacter(Character, show: false);
}
