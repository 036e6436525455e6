/*
 * Sets the direction a character looks in with one call, without waiting or reporting.
 */
namespace Assets.Scripts.Overworld.CutsceneCMDs;

public sealed class SetDirectionCMD : BaseCmd<SetDirectionCmdData>
{
    protected override void Act() => ServiceManager.GetService<CharacterService>().SetLookDirection(Character, Data.Direction);
}
