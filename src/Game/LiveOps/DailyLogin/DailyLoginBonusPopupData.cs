namespace Pelorin.UI.Popups;

/// <param name="NumberOfConcurrentDays">Today is the last of them.</param>
public sealed record DailyLoginBonusPopupData(int NumberOfConcurrentDays) : IPopupData;
