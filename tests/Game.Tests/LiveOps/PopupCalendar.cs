namespace Pelorin.Tests.LiveOps;

/// <summary>Tells what lies between the loading screen and the Play button on each day of a player's first year.</summary>
internal static class PopupCalendar
{
    private const int Days = 365;

    public static void Print(DateOnly firstDay)
    {
        using var player = new DailyPlayer(firstDay.ToDateTime(new(9, 0), DateTimeKind.Utc));
        for (var day = 1; day <= Days; day++, player.Sleep())
        {
            var popups = player.Arrive();
            Console.WriteLine($"{day,3} {player.Now:ddd d MMM yyyy}  {popups.Count}  {string.Join(", ", popups.Select(popup => popup.Name.Replace("Popup", "")))}");
            player.Play();
        }
    }
}
