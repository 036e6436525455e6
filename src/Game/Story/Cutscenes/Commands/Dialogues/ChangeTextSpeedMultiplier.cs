namespace Assets.Scripts.Overworld.CutsceneCMDs;

/// <summary>Lines are written faster or slower until the clinic is left.</summary>
public sealed class ChangeTextSpeedMultiplier : BaseCmd<ChangeTextSpeedMultiplierData>
{
    protected override void Act() => ServiceManager.GetService<DialogueService>().CharactersPerFrame = Data.NewTextSpeedMultiplier;
}
