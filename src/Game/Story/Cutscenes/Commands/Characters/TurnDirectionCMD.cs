/*
 * Starts a character's turn and waits until the service's rotation event names that character.
 */
using System.Collections;

namespace Assets.Scripts.Overworld.CutsceneCMDs;

public sealed class TurnDirectionCMD : BaseCmd<TurnDirectionCmdData>
{
    protected override IEnumerator Play()
    {
        var characters = ServiceManager.GetService<CharacterService>();
        var turns = true;
        characters.OnRotationEnded += Note;
        if (!characters.TurnDirection(Character, Data.Direction, Data.Speed))
        {
            Report($"{Character} is not there.");
            // No event is awaited for a turn that was refused; without this the loop would go on
            // waiting.
            turns = false;
        }

        while (turns)
        {
            yield return null;
        }

        characters.OnRotationEnded -= Note;

        // Another character's event leaves the flag as it is, and once false it stays false.
        void Note(CharacterId who) => turns &= who != Character;
    }
}
