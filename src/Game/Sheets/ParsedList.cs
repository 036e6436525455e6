namespace Pelorin.PelorinConfig;

/// <summary>The list that a column holds as text, read once for as long as the text stays the same.</summary>
internal struct ParsedList<T>
{
    private string? text;
    private T[]? items;

    public IReadOnlyList<T> Of(string column)
    {
        if (items is null || !ReferenceEquals(text, column))
        {
            items = Read(column);
            text = column;
        }

        return items;
    }

    public static T[] Read(string column) => column.Length == 0 ? [] : JsonText.Read<T[]>(column) ?? [];
}
