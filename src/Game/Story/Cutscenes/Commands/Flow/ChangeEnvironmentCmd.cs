/*
 * Switches to another room and waits until the environment service names it as the current one.
 */
using System.Collections;

namespace Assets.Scripts.Overworld.CutsceneCMDs;

/// <summary>Goes to another room.</summary>
public sealed class ChangeEnvironmentCmd : BaseCmd<ChangeEnvironmentCmdData>
{
    private static EnvironmentService Rooms => ServiceManager.GetService<EnvironmentService>();

    private bool IsThere => Rooms.GetCurrentEnvironmentType() == Data.Environment;

    protected override IEnumerator Play()
    {
        if (IsThere)
        {
            yield break;
        }

        // IsDefined turns away numbers outside the enum; the loop below would otherwise wait for a
        // room that can't become current.
        if (Data.Environment == EnvironmentType.None || !Enum.IsDefined(Data.Environment))
        {
            Report($"there is no room {Data.Environment}.");
            yield break;
        }

        Rooms.SwitchEnvironment(Data.Environment, LoadingType.NoFadeEnd);
        while (!IsThere)
        {
            yield return null;
        }

        // Reached only after a real switch: a command that finds itself in the right room leaves
        // earlier and touches neither characters nor interface.
        if (IsWaitingCmd)
        {
            ServiceManager.GetService<CharacterService>().PrepareCharactersForCMD();
            Rooms.ToggleUI(false);
        }
    }
}
