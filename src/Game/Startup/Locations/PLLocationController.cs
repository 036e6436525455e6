/*
 * Registers the services for commands, tasks and level configuration when its location is the
 * in-game editor, and nothing for others.
 */
namespace Pelorin.Manager;

internal sealed class PLLocationController(PLLocation location) : LocationController
{
    public override void RegisterServices()
    {
        if (location == PLLocation.InGameEditor)
        {
            RegisterService<CmdListService>();
            RegisterService<TaskService>();
            RegisterService<LevelConfigDataService>();
        }
    }
}
