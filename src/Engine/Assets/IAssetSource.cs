namespace Vostrel.Engine.Assets;

/// <summary>Knows all assets of one type by name, such as "level/bubbles/pink". Names are case-sensitive.</summary>
public interface IAssetSource<out T> where T : class
{
    /// <summary>All names, in an order that is the same on every machine.</summary>
    IEnumerable<string> Names { get; }

    /// <summary>None for an unknown name. Called on any thread, several at once.</summary>
    T? Load(string name);

    /// <summary>The same for somebody who can't wait: what it takes to show the asset may still be on its way.</summary>
    T? Begin(string name) => Load(name);
}
