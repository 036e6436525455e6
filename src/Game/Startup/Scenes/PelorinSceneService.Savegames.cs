using System.Collections;

namespace Pelorin.Manager;

/// <summary>What the clinic shows comes from the savegame with which it was entered. When another takes its place, it is entered anew.</summary>
public sealed partial class PelorinSceneService
{
    private void ListenForOtherSavegames()
    {
        var savegame = ServiceManager.GetService<SaveLoadService>();
        savegame.EventLoadCloudSaveDataSuccess += () => Run(EnterClinicAnew());
        savegame.EventLoadByTokenSuccess += _ => Run(EnterClinicAnew());
    }

    /// <summary>Once, also where several have come before the player had time.</summary>
    private IEnumerator EnterClinicAnew()
    {
        var clinic = Runtime.Scenes.Active;
        if (clinic.Name != SceneNames.Environment)
        {
            yield break;
        }

        yield return Wait.While(() => Runtime.Scenes.Active == clinic && !QuietMoment.IsNow);
        if (Runtime.Scenes.Active == clinic)
        {
            Account.ResetSpecialLevelData();
            LoadNormaly();
        }
    }
}
