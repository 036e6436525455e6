/*
 * Splits a JSON list into rows and hands each column's raw text to SheetRow.Set, together with the
 * line that it stands on. Read is the way in: it runs ReadRows and turns a syntax error into a
 * fault, so that the caller gets both the faults and the rows completed before the error. Wrong
 * columns only add a fault, and reading goes on.
 */
using System.Text;
using System.Text.Json;

namespace Pelorin.SheetPacker;

/// <summary>Reads a file of rows, as people write them or as another tool has packed them.</summary>
internal sealed class SheetFile(string path, Type rowType)
{
    /// <summary>
    /// Utf8JsonReader refuses a byte order mark, so it is cut off before anything is counted.
    /// </summary>
    private readonly byte[] text = [.. File.ReadAllBytes(path).AsSpan().TrimStart(Encoding.UTF8.Preamble)];
    private readonly List<SheetRow> rows = [];
    private readonly List<Fault> faults = [];

    public IReadOnlyList<SheetRow> Rows => rows;

    public IReadOnlyList<Fault> Faults => faults;

    public static SheetFile Read(string path, Type rowType)
    {
        var file = new SheetFile(path, rowType);
        try
        {
            file.ReadRows();
        }
        catch (JsonException exception)
        {
            file.faults.Add(new(path, (int)(exception.LineNumber ?? 0) + 1, exception.Message.Split(" LineNumber:")[0]));
        }

        return file;
    }

    private void ReadRows()
    {
        var reader = new Utf8JsonReader(text, new JsonReaderOptions { CommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true });
        if (!reader.Read() || reader.TokenType != JsonTokenType.StartArray)
        {
            throw new JsonException("A sheet is a list of rows.");
        }

        while (reader.Read() && reader.TokenType == JsonTokenType.StartObject)
        {
            ReadRow(ref reader);
        }

        // Complains of what stands behind the list.
        reader.Read();
    }

    private void ReadRow(ref Utf8JsonReader reader)
    {
        var row = new SheetRow(path, LineAt(reader.TokenStartIndex), Activator.CreateInstance(rowType)!);
        while (reader.Read() && reader.TokenType == JsonTokenType.PropertyName)
        {
            var column = reader.GetString()!;
            reader.Read();
            // Taken before Skip, which moves on to the closing bracket of an object or list. The
            // slice up to BytesConsumed then holds the whole value, with the quotes of a string.
            var start = reader.TokenStartIndex;
            reader.Skip();
            if (row.Set(column, LineAt(start), text.AsSpan((int)start..(int)reader.BytesConsumed)) is { } fault)
            {
                faults.Add(fault);
            }
        }

        rows.Add(row);
    }

    private int LineAt(long index) => text.AsSpan(0, (int)index).Count((byte)'\n') + 1;
}
