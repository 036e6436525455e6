/*
 * Hands the wanted characters to the list's callback and waits until the character service
 * announces that they are set; without a callback it ends at once.
 */
using System.Collections;

namespace Assets.Scripts.Overworld.CutsceneCMDs;

/// <summary>Those who play come and all others go, or everybody goes home.</summary>
public sealed class SetCharacterCMD : BaseCmd<SetCharacterCmdData>
{
    protected override bool AlwaysWaits => true;

    protected override IEnumerator Play()
    {
        if (ListService.CMDListSetCharacters is not { } set)
        {
            yield break;
        }

        var characters = ServiceManager.GetService<CharacterService>();
        var areThere = false;
        // Subscribed before the callback runs, so an announcement made during that call is noticed
        // too.
        characters.OnCharactersSet += Note;
        set(Data.SetCharacters);
        while (!areThere)
        {
            yield return null;
        }

        characters.OnCharactersSet -= Note;

        void Note() => areThere = true;
    }
}
