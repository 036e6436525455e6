namespace Pelorin.UI.Popups;

/// <summary>In the clinic some popups send the side menu away for as long as they are there.</summary>
internal static class ClinicInterface
{
    private static MainUIService? Main =>
        Runtime.Current.Scenes.Active.Name == SceneNames.Environment && ServiceManager.HasService<MainUIService>()
            ? ServiceManager.GetService<MainUIService>()
            : null;

    private static bool CutsceneIsRunning =>
        ServiceManager.HasService<CmdListService>() && ServiceManager.GetService<CmdListService>().ListRunning;

    public static void MakeRoom() => Main?.MoveOutUI(topUI: false, bottomUI: false, moveSettings: true, sideMenu: true);

    /// <summary>A cutscene sees to it by itself.</summary>
    public static void Restore()
    {
        if (!CutsceneIsRunning)
        {
            Main?.MoveInUI(topUI: true, bottomUI: true, moveSettings: true, sideMenu: true);
        }
    }
}
