/*
 * Holds assets in a dictionary for tests; being enumerable and having Add lets a collection
 * initializer fill it.
 */
using System.Collections;
using Vostrel.Engine.Assets;

namespace Vostrel.Engine.Tests.Assets;

/// <summary>Assets that a test brings along.</summary>
internal sealed class AssetTable<T> : IAssetSource<T>, IEnumerable<string> where T : class
{
    private readonly Dictionary<string, T> assets = [];

    /// <summary>
    /// Sorted, because a dictionary promises no order.
    /// </summary>
    public IEnumerable<string> Names => assets.Keys.Order(StringComparer.Ordinal);

    /// <summary>
    /// Throws when the name is already there.
    /// </summary>
    public void Add(string name, T asset) => assets.Add(name, asset);

    public T? Load(string name) => assets.GetValueOrDefault(name);

    IEnumerator<string> IEnumerable<string>.GetEnumerator() => Names.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => Names.GetEnumerator();
}
