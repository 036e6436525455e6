/*
 * Holds the same rows twice, as a list for their order and as a dictionary for lookup by id, so
 * every change must reach both.
 */
namespace Vostrel.Services.Configuration;

/// <inheritdoc/>
public sealed class ConfigSheet<T> : ConfigSheet where T : ConfigItem
{
    private readonly List<T> items;
    private readonly Dictionary<int, T> itemsById;

    /// <exception cref="ArgumentException">Two rows have the same id.</exception>
    public ConfigSheet(int id, List<T> items)
    {
        Id = id;
        this.items = items;
        // Comes before the rows are stamped, so duplicate ids throw while they are still
        // unchanged.
        itemsById = items.ToDictionary(item => item.Id);
        items.ForEach(item => item.ConfigTableId = id);
    }

    public IReadOnlyList<T> ConfigItems => items;

    public IReadOnlyDictionary<int, T> ConfigItemsDictionary => itemsById;

    public T? Find(int itemId) => itemsById.GetValueOrDefault(itemId);

    public override IReadOnlyList<ConfigItem> GetItems() => items;

    public override void AddOrReplace(ConfigItem item)
    {
        var row = (T)item;
        row.ConfigTableId = Id;
        // Without the removal the list would keep two rows with one id.
        if (itemsById.TryGetValue(row.Id, out var old))
        {
            items.Remove(old);
        }

        items.Add(row);
        itemsById[row.Id] = row;
    }
}
