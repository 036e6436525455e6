namespace Assets.Scripts.Overworld.CutsceneCMDs;

/// <summary>Puts somebody into place before the next command starts, which may let the same one walk.</summary>
public sealed class SetPositionCMD : BaseCmd<SetPositionCmdData>
{
    public override void StartCmd()
    {
        if (ServiceManager.GetService<PathService>().GetWaypointById(Data.WaypointId) is { } waypoint)
        {
            ServiceManager.GetService<CharacterService>().SetToWaypoint(Character, waypoint);
        }
        else
        {
            Report($"there is no waypoint {Data.WaypointId}.");
        }

        base.StartCmd();
    }
}
