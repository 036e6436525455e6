namespace Pelorin.Miscellaneous;

/// <summary>Lets the player's input reach the scenes. It stands in the one that outlives all others, and registers itself.</summary>
public sealed class VostrelModulesService : ModuleService<InputModule>
{
    protected override void Created() => ServiceManager.Register(this);

    protected override void OnRegisterService() => Module.StartMode(StandardInputMode.Instance, pausePrevious: false);

    /// <summary>A won level blocks its presses, and no popup may have come to give them back.</summary>
    public override void OnAfterSceneChanged()
    {
        if (!ServiceManager.GetService<PLPopupService>().HasOpenPopups())
        {
            StandardInputMode.Instance.Paused = false;
        }
    }
}
