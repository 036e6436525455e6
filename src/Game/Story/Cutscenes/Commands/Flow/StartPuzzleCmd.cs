namespace Assets.Scripts.Overworld.CutsceneCMDs;

/// <summary>Goes to another scene, such as a level. The cutscene is over with it.</summary>
public sealed class StartPuzzleCmd : BaseCmd<StartPuzzleCmdData>
{
    protected override void Act()
    {
        if (!Runtime.Current.Scenes.IsDefined(Data.Scene))
        {
            Report($"there is no scene \"{Data.Scene}\".");
            return;
        }

        ListService.DropRest();
        ServiceManager.GetService<PlayerAccountService>().ResetSpecialLevelData();
        ServiceManager.GetService<PelorinSceneService>().ChangeScene(Data.Scene);
    }
}
