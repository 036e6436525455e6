/*
 * Finds templates by exact key, upper and lower case being different, and lists the keys in
 * ordinal order.
 */
namespace Vostrel.Services.ResourceManagement;

/// <summary>All templates of the game by their keys.</summary>
public sealed class TemplateCatalogue : IAssetSource<NodeTemplate>
{
    private readonly SortedDictionary<string, NodeTemplate> templates = new(StringComparer.Ordinal);

    public IEnumerable<string> Names => templates.Keys;

    /// <summary>
    /// Throws if the key is taken.
    /// </summary>
    public void Add(string key, Func<Node> build) => templates.Add(key, new(key, build));

    public NodeTemplate? Load(string name) => templates.GetValueOrDefault(name);
}
