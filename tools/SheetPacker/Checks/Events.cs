/*
 * Checks the game constants and the sheets of daily logins and treatments for values that would
 * leave an event empty or out of order. Constants come from the first row of their sheet. The
 * checks don't depend on each other, so one run can report several faults.
 */
namespace Pelorin.SheetPacker.Checks;

/// <summary>Events that players reach must have something in them.</summary>
internal static class Events
{
    private const int DaysShown = 5;

    public static IEnumerable<Fault> FindFaults(Sheets sheets)
    {
        var (row, constants) = sheets.Of<GameConstantTemplate>().First();
        var days = sheets.Of<DailyLoginTemplate>().Select(day => day.Item.Day).ToList();
        // Too few days matter only when players can get to the level that unlocks them.
        if (constants.DailyLoginUnlockId <= constants.MaxLevelId && days.Count < DaysShown)
        {
            yield return row.Fault(nameof(constants.DailyLoginUnlockId), $"Players get here, but there are no {DaysShown} days of presents.");
        }

        // Order counts too: 0, 1, 2 passes, while 0, 2, 1 and 1, 2, 3 don't. An empty sheet
        // passes, so there is a first row to put the fault on.
        if (!days.SequenceEqual(Enumerable.Range(0, days.Count)))
        {
            yield return sheets.Of(typeof(DailyLoginTemplate))[0].Fault("", "Days are counted from 0, without gaps.");
        }

        if (constants is not { WaitTimeForNewLifeInSeconds: > 0, ColorBangCount: > 0, AmountForHighScoreObjectiveBonusPowerups: > 0 })
        {
            yield return row.Fault("", "WaitTimeForNewLifeInSeconds, ColorBangCount and AmountForHighScoreObjectiveBonusPowerups must be above 0.");
        }

        // Strictly rising: 5, 7, 9 passes, 5, 5, 9 doesn't.
        if (!(constants.MinDynamitCount < constants.MinCrossColorCount && constants.MinCrossColorCount < constants.MinColorBombCount))
        {
            yield return row.Fault(nameof(constants.MinDynamitCount), "Better powerups need larger groups.");
        }

        if (sheets.Of<AnimalTreatmentTemplate>().All(treatment => treatment.Item.Id != 1))
        {
            yield return sheets.Of(typeof(AnimalTreatmentTemplate))[0].Fault(nameof(ConfigItem.Id), "The first treatment has the Id 1.");
        }

        foreach (var (place, treatment) in sheets.Of<AnimalTreatmentTemplate>())
        {
            if (treatment.Steps.Count != treatment.RewardIdentifiers.Count)
            {
                yield return place.Fault(nameof(treatment.RewardIdentifiersAsString), "Each step has one package.");
            }
        }
    }
}
