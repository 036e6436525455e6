using System.Collections;

namespace Pelorin.UI;

/// <summary>Small pictures within texts, by their numbers in the sprite tag. The first three are the currencies.</summary>
public sealed class TextIcons : IReadOnlyList<Sprite?>
{
    private static readonly string[] Names = ["star", "coin", "diamond", "heart"];

    public int Count => Names.Length;

    public Sprite? this[int index] => Art.Find("currency/" + Names[index]);

    public IEnumerator<Sprite?> GetEnumerator() => Enumerable.Range(0, Count).Select(index => this[index]).GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
