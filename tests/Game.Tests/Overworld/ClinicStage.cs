/*
 * Gives the tests of the clinic short ways to its services, things and buttons, on top of a
 * PopupStage that starts the game. Services are looked up at each access and not kept, so after
 * Return a test gets whatever is registered then.
 */
using System.Numerics;

namespace Pelorin.Tests.Overworld;

/// <summary>The started game with the clinic before the player.</summary>
internal sealed class ClinicStage
{
    private readonly PopupStage stage = new();

    public StartedGame Game => stage.Game;

    public HeadlessHost Host => Game.Host;

    public PLPopupService Popups => stage.Popups;

    public PlayerAccountService Account => StartedGame.Get<PlayerAccountService>();

    public EnvironmentService Rooms => StartedGame.Get<EnvironmentService>();

    public OverworldCameraService Camera => StartedGame.Get<OverworldCameraService>();

    /// <summary>
    /// Throws if the current rooms have nothing of that name, so a misspelt name shows at once.
    /// </summary>
    public PLAsset Thing(string name) => Rooms.GetCurrentPLAssets().First(thing => thing.Data.Name == name);

    public Vector2 OnScreen(Vector2 world) => Camera.Camera.ToScreen(world);

    public void Click(Component control) => stage.Click(control);

    public Button Button(string name) => Game.Runtime.FindAll<Button>().First(button => button.Node.Name == name);

    /// <summary>Leaves the clinic and comes back.</summary>
    public void Return()
    {
        var isBack = false;
        var scenes = StartedGame.Get<Pelorin.Manager.PelorinSceneService>();
        // Must be attached before the change of scene begins, or the end of the fade could be
        // missed and the wait would not end.
        scenes.OnSceneChangeFadeInComplete += () => isBack = true;
        scenes.ChangeScene(SceneNames.Environment);
        Game.StepUntil(() => isBack);
    }
}
