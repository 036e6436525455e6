using System.Collections;

namespace Pelorin.Manager;

/// <summary>Shows letters and news in quiet moments of the clinic, though never when the game is started for the first time.</summary>
public sealed class PLNewsService : NewsService
{
    private const string StartsKey = "ProgramStarts";
    private const int PopupLayer = 1;

    private static int Starts => Runtime.Platform.Preferences.GetInt(StartsKey);

    /// <summary>Does nothing where the moment is a bad one: there will be others.</summary>
    public void TryToShowNews()
    {
        if (Starts > 1 && IsMainScene && QuietMoment.IsNow)
        {
            OpenNewsManually();
        }
    }

    internal void ShowNewsAfterStar()
    {
        Run(WaitForStar());

        IEnumerator WaitForStar()
        {
            while (QuestBoard.IsStarDue)
            {
                yield return null;
            }

            TryToShowNews();
        }
    }

    protected override void Started()
    {
        Runtime.Platform.Preferences.SetInt(StartsKey, Starts + 1);
        Runtime.Platform.Preferences.Flush();
        ServiceManager.GetService<PLPopupService>().PopupClosed += ShowNewsAfterPresent;
    }

    protected override void OpenPopupServicePopup(NewsPopupData data) => ServiceManager.GetService<PLPopupService>()
        .OpenPopup<PLNewsPopup, NewsPopupData>(data, overrides: PopupOverrides.WithLayer(PopupLayer));

    /// <summary>Something else may have come before that of the day.</summary>
    private void ShowNewsAfterPresent(PopupBase popup)
    {
        if (popup is RewardPopup { Data.Source: RewardPopupSource.DailyLogin })
        {
            TryToShowNews();
        }
    }
}
