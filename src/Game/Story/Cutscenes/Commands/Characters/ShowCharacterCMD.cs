/*
 * Makes a character visible and reports it as missing when the character service answers false.
 */
namespace Assets.Scripts.Overworld.CutsceneCMDs;

public sealed class ShowCharacterCMD : BaseCmd<ShowCharacterCmdData>
{
    protected override bool AlwaysWaits => true;

    protected override void Act()
    {
        if (!ServiceManager.GetService<CharacterService>().ShowOrHideCharacter(Character, show: true))
        {
            Report($"{Character} is not there.");
        }
    }
}
