namespace Assets.Scripts.Overworld.CutsceneCMDs;

/// <summary>Goes on with another cutscene once the player has seen certain ones.</summary>
public sealed class TriggerCutsceneCMD : BaseCmd<TriggerCutsceneCMDData>
{
    /// <summary>This cutscene counts as seen.</summary>
    internal bool IsDue =>
        Data.CutsceneIds.All(ServiceManager.GetService<PlayerAccountService>().GetFinishedCutscenes().Append(CutsceneId).Contains);

    public override void StartCmd()
    {
        ListService.Expect(this);
        base.StartCmd();
    }

    protected override void Act() => ListService.Decide(this);
}
