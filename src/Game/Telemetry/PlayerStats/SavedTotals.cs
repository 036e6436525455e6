/*
 * Packs the totals of PLPlayerStatService into Base64 text and unpacks them again. Both directions
 * share one record: action at byte 0, target at 1, id from 2 and total from 6. They have to change
 * together, and texts saved in the old layout would then be misread.
 */
using System.Buffers.Binary;

namespace Vostrel.Services.PlayerStats;

/// <summary>Totals as they stand in the savegame: 14 bytes for each, and all of it as text.</summary>
internal static class SavedTotals
{
    private const int RecordSize = 14;

    public static string Write(IReadOnlyDictionary<StatIdentifier, long> totals)
    {
        var bytes = new byte[totals.Count * RecordSize];
        var record = bytes.AsSpan();
        foreach (var (identifier, total) in totals)
        {
            record[0] = (byte)identifier.Action;
            record[1] = (byte)identifier.Target;
            BinaryPrimitives.WriteInt32LittleEndian(record[2..], identifier.Id);
            BinaryPrimitives.WriteInt64LittleEndian(record[6..], total);
            record = record[RecordSize..];
        }

        return Convert.ToBase64String(bytes, Base64FormattingOptions.InsertLineBreaks);
    }

    /// <summary>Of a damaged text nothing is left: counting begins anew.</summary>
    public static Dictionary<StatIdentifier, long> Read(string text)
    {
        var totals = new Dictionary<StatIdentifier, long>();
        // Base64 gives at most three bytes for four characters, so a buffer of the text's length
        // is big enough.
        var bytes = new byte[text.Length];
        if (!Convert.TryFromBase64String(text, bytes, out var length))
        {
            return totals;
        }

        // A rest shorter than a record is dropped: 30 bytes give two records and leave 2.
        for (var record = bytes.AsSpan(0, length); record.Length >= RecordSize; record = record[RecordSize..])
        {
            var id = BinaryPrimitives.ReadInt32LittleEndian(record[2..]);
            totals[new((StatAction)record[0], (StatTarget)record[1], id)] = BinaryPrimitives.ReadInt64LittleEndian(record[6..]);
        }

        return totals;
    }
}
