namespace Pelorin.Overworld;

/// <summary>Where somebody goes, stands and looks.</summary>
public sealed partial class CharacterService
{
    /// <summary>False where no way leads there: the character then stays where it is.</summary>
    public bool MoveTo(CharacterId id, Waypoint endPoint, float speed, bool fromCMD)
    {
        if (GetCharacterFromId(id) is not { } character)
        {
            return false;
        }

        var path = character.FindWay(endPoint);
        if (path == null)
        {
            ReportNoWay(id, character.CurrentWaypoint, endPoint);
        }

        return character.Walk(path, speed, fromCMD);
    }

    /// <summary>Begins at the first place at once, and goes to the other one and back so many times. False as above.</summary>
    public bool MovePingPong(CharacterId id, Waypoint startPoint, Waypoint endPoint, int loops, float speed, bool fromCMD)
    {
        if (GetCharacterFromId(id) is not { } character)
        {
            return false;
        }

        var path = character.FindWayThereAndBack(startPoint, endPoint, loops);
        if (path == null)
        {
            ReportNoWay(id, startPoint, endPoint);
        }
        else
        {
            character.StandAt(startPoint);
        }

        return character.Walk(path, speed, fromCMD);
    }

    public void SetToWaypoint(CharacterId id, Waypoint waypoint) => GetCharacterFromId(id)?.StandAt(waypoint);

    /// <param name="id">Who looks there.</param>
    /// <param name="direction">Degrees, see <see cref="Heading"/>.</param>
    public void SetLookDirection(CharacterId id, int direction) => GetCharacterFromId(id)?.Look(direction);

    /// <summary>The shorter way round, at so many hundred degrees a second.</summary>
    public bool TurnDirection(CharacterId id, int direction, float speed) =>
        GetCharacterFromId(id) is { Node.ActiveInHierarchy: true } character && character.Turn(direction, speed * 100);

    private static void ReportNoWay(CharacterId id, Waypoint? from, Waypoint to) =>
        Log.Error($"Couldn't create path for Character: {id} from WP: {from?.Id} to WP: {to.Id}");
}
