/*
 * Lets a WholeRoad play day after day and observes it through the Looks callback, which leads to
 * Look. Each look checks for a tutorial hand, then for a newly opened popup or, with none on top,
 * for the clinic and its badges. Finds are printed, and the set of known names decides whether a
 * picture is saved too.
 */
using System.Text.RegularExpressions;

namespace Pelorin.Tests.LongPlay;

/// <summary>
/// A new player's first days. Whatever is new is kept as a picture, and so is the clinic of each day; all that opens is listed.
/// </summary>
internal sealed partial class FirstDays
{
    private readonly string folder;
    private readonly WholeRoad road;
    private readonly DateTime firstDay;
    private readonly HashSet<string> known = [];
    private PopupBase? seen;
    private int pictures;

    public FirstDays(string folder)
    {
        this.folder = Directory.CreateDirectory(folder).FullName;
        road = new(seed: 1) { ComesDaily = true, Diary = Console.WriteLine, Looks = Look };
        firstDay = Today;
    }

    /// <summary>
    /// The starting date is day 1, so two dates later it is day 3, and Live(2) stops there.
    /// </summary>
    private int Day => (Today - firstDay).Days + 1;

    private DateTime Today => road.Game.Runtime.Platform.Device.Clock.GetUtcNow().Date;

    public void Live(int days) => road.PlayUntil(_ => Day > days);

    private void Look()
    {
        LookAtHand();
        if (Spectator.TopPopup is not { } popup)
        {
            // Forgetting the popup lets the same instance be reported again when it comes back.
            seen = null;
            LookAtBadges();
        }
        else if (popup.IsOpen && popup != seen)
        {
            seen = popup;
            var title = popup.Node.GetAllInChildren<Label>().Find(label => label.Text.Length > 1)?.Text;
            // Each run of other characters becomes one space, so "Level 12" and "Level 13" share
            // one picture. StartPopup gets no title and thus a single picture.
            LookAt(popup.GetType().Name.Replace("Popup", ""), popup is StartPopup ? "" : NoLetters().Replace(title ?? "", " "));
        }
    }

    private void LookAtHand()
    {
        if (ThinkingPlayer.FindHand(road.Game) != null && StartedGame.Get<TutorialService>().CurrentTutorial is { } lesson)
        {
            // Steps count from 1; 0 means that no step is active, as FindIndex then gives -1.
            LookAt("Hand", $"{lesson.Name} {Array.FindIndex(lesson.TutorialElementConfig, step => step.IsActive) + 1}");
        }
    }

    private void LookAtBadges()
    {
        if (ServiceManager.FindService<SideMenuService>() is { } menu && !LoadingScreenService.CoversGame)
        {
            if (known.Add($"clinic of day {Day}"))
            {
                KeepPicture("Clinic", "");
            }

            // LookAt stores the bare type name here, since the title is empty, and this filter
            // looks up the same name.
            foreach (var badge in menu.Badges.Where(badge => badge.IsShown && !known.Contains(badge.GetType().Name)))
            {
                LookAt(badge.GetType().Name, "");
            }
        }
    }

    private void LookAt(string name, string title)
    {
        Console.WriteLine($"day {Day}, {StartedGame.Get<PlayerAccountService>().GetFinishedLevels().Count} levels: {name}, {title}");
        if (known.Add(name + title))
        {
            KeepPicture(name, title);
        }
    }

    private void KeepPicture(string name, string title)
    {
        road.Game.StepSeconds(1.2);
        var path = Path.Combine(folder, $"{++pictures:000} day {Day} {name} {title[..Math.Min(title.Length, 24)].Trim()}".TrimEnd());
        road.Game.Host.SavePng(path + ".png", 1080, 1920);
        // Pictures 4, 8, 12 and so on are also saved in landscape.
        if (pictures % 4 == 0)
        {
            road.Game.Host.SavePng(path + " wide.png", 1920, 1080);
        }
    }

    [GeneratedRegex("[^A-Za-z']+")]
    private static partial Regex NoLetters();
}
