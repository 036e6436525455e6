/*
 * Sends a character walking to a waypoint and waits while it moves; an unknown waypoint is
 * reported and moves nobody.
 */
using System.Collections;

namespace Assets.Scripts.Overworld.CutsceneCMDs;

/// <summary>Walks. Where no way leads, the character is there at once.</summary>
public sealed class MoveCharacterCMD : BaseCmd<MoveCharacterCmdData>
{
    private static CharacterService Characters => ServiceManager.GetService<CharacterService>();

    protected override IEnumerator Play()
    {
        if (ServiceManager.GetService<PathService>().GetWaypointById(Data.WaypointId) is not { } waypoint)
        {
            Report($"there is no waypoint {Data.WaypointId}.");
            yield break;
        }

        // A speed of 0 or less is caught before MoveTo is called, so it too ends in the direct
        // placement.
        if (Data.CharacterSpeed <= 0 || !Characters.MoveTo(Character, waypoint, Data.CharacterSpeed, fromCMD: true))
        {
            Report($"{Character} can't walk to {Data.WaypointId}.");
            Characters.SetToWaypoint(Character, waypoint);
            yield break;
        }

        // A character that can no longer be found fails the pattern as well, which ends the wait.
        while (Characters.GetCharacterFromId(Character) is { PlayerIsMoving: true })
        {
            yield return null;
        }
    }
}
