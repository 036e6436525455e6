using System.Collections;
using Pelorin.UI.MainUI;
using Vostrel.Engine.Drawing;

namespace Pelorin.UI;

/// <summary>Small pictures within texts, by their numbers in the sprite tag. The first three are the currencies.</summary>
public sealed class TextIcons : IReadOnlyList<Sprite?>
{
    private static readonly string[] Names = ["star", "coin", "diamond", "heart"];

    public int Count => Names.Length;

    public Sprite? this[int index] => Art.Find("currency/" + Names[index]);

    /// <summary>An amount with the picture of its currency, for texts and buttons.</summary>
    public static string Price(CurrencyType currency, int amount) => $"<sprite={(int)currency}> {amount}";

    public IEnumerator<Sprite?> GetEnumerator() => Enumerable.Range(0, Count).Select(index => this[index]).GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
