/*
 * Goes through the letters once, in the order of the sheet, and checks that their days rise and
 * that each has what its kind needs. A gift needs a package that exists, other kinds a picture,
 * and only a postcard may do without title and text.
 */
using Vostrel.Services.Backend;

namespace Pelorin.SheetPacker.Checks;

/// <summary>Letters come in their order, and have in them what they need.</summary>
internal static class Letters
{
    public static IEnumerable<Fault> FindFaults(Sheets sheets)
    {
        var packages = sheets.Keys<RewardTemplate, string>(row => row.Identifier);
        // Starting at 1 makes 2 the first day allowed.
        var lastDay = 1;
        foreach (var (row, letter) in sheets.Of<Letter>())
        {
            if (letter.FromDay <= lastDay)
            {
                yield return row.Fault(nameof(letter.FromDay), "Letters stand in the order of their days, and none comes on the first.");
            }

            // Set after a fault as well: of the days 2, 5, 3, 4 only the 3 is reported.
            lastDay = letter.FromDay;
            if (letter.Kind != LetterKind.Postcard && (letter.Title.Length == 0 || letter.Text.Length == 0))
            {
                yield return row.Fault(nameof(letter.Text), "There is nothing to read in it.");
            }

            if (letter.Kind == LetterKind.Gift && !packages.Contains(letter.Package))
            {
                yield return row.Fault(nameof(letter.Package), $"There is no \"{letter.Package}\".");
            }

            if (letter.Kind != LetterKind.Gift && !sheets.HasPicture(letter.Picture))
            {
                yield return row.Fault(nameof(letter.Picture), $"There is no picture \"{letter.Picture}\".");
            }
        }
    }
}
