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
            Log.Error($"Couldn't create path for Character: {id} from WP: {character.CurrentWaypoint?.Id} to WP: {endPoint.Id}");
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
}
