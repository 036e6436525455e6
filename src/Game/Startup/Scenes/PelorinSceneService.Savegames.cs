using System.Collections;

namespace Pelorin.Manager;

/// <summary>What the clinic shows comes from the savegame with which it was entered. When another takes its place, it is entered anew.</summary>
public sealed partial class PelorinSceneService
{
    /// <summary>
    /// A level goes on, unless the game has begun anew and this is not its first one: the way home would lead into a clinic that the
    /// player doesn't know yet.
    /// </summary>
    private static bool MustBeginAnew => Account.FirstStart()
        && !(Account.GetFirstVideoPlayed() && Account.GetAvailableLevels().Contains(ServiceManager.GetService<LevelService>().Id));

    /// <summary>Once, also where several have come before the player had time.</summary>
    private IEnumerator EnterClinicAnew()
    {
        var scene = Runtime.Scenes.Active;
        if (scene.Name != SceneNames.Environment && !(scene.Name == SceneNames.Minigame && MustBeginAnew))
        {
            yield break;
        }

        yield return Wait.While(() => Runtime.Scenes.Active == scene && !QuietMoment.IsNow);
        if (Runtime.Scenes.Active == scene)
        {
            Account.ResetSpecialLevelData();
            LoadNormaly();
        }
    }
}
