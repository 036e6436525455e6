namespace Pelorin.Tests.LiveOps;

/// <summary>Whenever players come, and whatever their clocks show: everything begins, pays once and ends.</summary>
public sealed class PresentYearTests
{
    private static readonly string[] Kinds = ["daily", "buyer", "weekends"];

    [Theory]
    [InlineData("daily", 0, null)]
    [InlineData("buyer", 57, 1)]
    [InlineData("weekends", 250, 2)]
    public void AYear(string kind, int firstDay, int? seed)
    {
        using var year = Begin(kind, firstDay, seed);
        year.Live();
    }

    /// <summary>Lives years one after the other, each from another day on.</summary>
    internal static void Live(IEnumerable<int> firstDays)
    {
        foreach (var firstDay in firstDays)
        {
            var kind = Kinds[firstDay / 3 % Kinds.Length];
            using var year = Begin(kind, firstDay, seed: firstDay);
            var outcome = Record.Exception(year.Live) is { } fault ? "FAILED: " + fault.Message.ReplaceLineEndings(" ") : "well";
            Console.WriteLine($"{firstDay,3} {kind,-8} {outcome}; {year}");
        }
    }

    private static PresentYear Begin(string kind, int firstDay, int? seed) =>
        new(kind, new DateTime(2027, 1, 1, 9, 0, 0, DateTimeKind.Utc).AddDays(firstDay), seed);
}
