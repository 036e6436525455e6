using System.Globalization;

namespace Vostrel.Engine.Drawing;

/// <summary>Colours as people write them in texts.</summary>
public static class HtmlColor
{
    /// <summary>"#F80", "#F80C", "#FF8800", "#FF8800CC" or one of a few names; none for anything else.</summary>
    public static Color? Read(ReadOnlySpan<char> text)
    {
        if (!text.StartsWith('#'))
        {
            return FindNamed(text);
        }

        var digits = text[1..];
        if (digits.Length is not (3 or 4 or 6 or 8) || !uint.TryParse(digits, NumberStyles.AllowHexSpecifier, null, out _))
        {
            return null;
        }

        var hex = digits.ToString();
        return Color.FromHex(hex.Length > 4 ? hex : string.Concat(hex.Select(static digit => new string(digit, 2))));
    }

    private static Color? FindNamed(ReadOnlySpan<char> name) => name switch
    {
        "white" => Color.White,
        "black" => Color.Black,
        "red" => Color.FromHex("#F0362F"),
        "orange" => Color.FromHex("#FF8B22"),
        "yellow" => Color.FromHex("#FFD22E"),
        "green" => Color.FromHex("#4EC33C"),
        "blue" => Color.FromHex("#0F7CC4"),
        "lightblue" => Color.FromHex("#3EC6F7"),
        "purple" => Color.FromHex("#9C58F0"),
        _ => null,
    };
}
