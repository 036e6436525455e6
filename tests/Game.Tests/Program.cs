// The tests run in a host of their own. This is for those that need a program to kill, and for plays that take minutes.
switch (args)
{
    case ["save-without-pause", var folder]:
        SaveWithoutPause.Run(folder);
        break;
    case ["play-levels", var seed, var range]:
        LongRuns.PlayLevels(int.Parse(seed), range);
        break;
    case ["play-everything", var seed]:
        LongRuns.PlayEverything(int.Parse(seed));
        break;
    case ["play-at-random", var seed, var seconds]:
        LongRuns.PlayAtRandom(int.Parse(seed), int.Parse(seconds));
        break;
    case ["first-days", var folder, var days]:
        new FirstDays(folder).Live(int.Parse(days));
        break;
    case ["live-years", var firstDay, var step]:
        PresentYearTests.Live(Enumerable.Range(0, 365).Where(day => day >= int.Parse(firstDay) && (day - int.Parse(firstDay)) % int.Parse(step) == 0));
        break;
    case ["try-out", var seed, var seconds]:
        LongRuns.TryOut(int.Parse(seed), int.Parse(seconds));
        break;
    case ["open-each-day", var firstDay]:
        PopupCalendar.Print(DateOnly.Parse(firstDay, System.Globalization.CultureInfo.InvariantCulture));
        break;
    default:
        Console.Error.WriteLine("tests/README.md says what can be played, and with which numbers.");
        return 2;
}

return 0;
