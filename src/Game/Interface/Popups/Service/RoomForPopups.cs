namespace Pelorin.Manager.Popup;

/// <summary>
/// Moves the bars of clinic and level as the open popups ask for it with <see cref="PopupBase.HiddenInClinic"/> and
/// <see cref="PopupBase.ShowsCurrencies"/>. What another popup still needs stays as it is.
/// </summary>
internal sealed class RoomForPopups(PopupModule module)
{
    private ClinicBars hidden;

    /// <summary>Whenever a popup has come, begins to go or has gone.</summary>
    public void Refresh()
    {
        var wishes = module.OpenedPopups.OfType<PopupBase>().Where(static popup => popup.IsOpening || popup.IsOpen).ToList();
        var showsCurrencies = wishes.Exists(static popup => popup.ShowsCurrencies);
        var bars = wishes.Aggregate(ClinicBars.None, static (bars, popup) => bars | popup.HiddenInClinic);
        HideInClinic(showsCurrencies ? bars & ~ClinicBars.Header : bars);
        if (ServiceManager.FindService<InterfaceService>() is { } level)
        {
            level.SwapUI(showsCurrencies);
        }
        else
        {
            ServiceManager.FindService<MainUIService>()?.LiftCurrencies(showsCurrencies);
        }
    }

    private void HideInClinic(ClinicBars bars)
    {
        var (leaving, coming) = (bars & ~hidden, hidden & ~bars);
        hidden = bars;

        // A cutscene sees to its bars by itself.
        if (!PelorinSceneService.IsInClinic
            || ServiceManager.FindService<MainUIService>() is not { } clinic
            || CmdListService.CutsceneIsRunning)
        {
            return;
        }

        if (coming != ClinicBars.None)
        {
            // Also what something else has sent away and forgotten.
            clinic.MoveInUI(~bars);
        }

        if (leaving != ClinicBars.None)
        {
            clinic.MoveOutUI(leaving);
        }
    }
}
