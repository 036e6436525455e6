namespace Pelorin.UI.Popups;

/// <summary>How much time is left of the season.</summary>
public sealed class SeasonpassTimer() : Timer(showSeconds: true), IUpdating
{
    public void Update() => UpdateDisplay(ServiceManager.GetService<SeasonpassService>().RemainingTime);
}
