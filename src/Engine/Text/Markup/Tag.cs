using System.Globalization;
using Vostrel.Engine.Drawing;

namespace Vostrel.Engine.Text;

/// <summary>A tag such as <c>size=120%</c>: what it does, and its value.</summary>
internal readonly ref struct Tag
{
    private const float LargestSize = 500;

    private Tag(TagKind kind, ReadOnlySpan<char> value)
    {
        Kind = kind;
        Value = value;
    }

    public TagKind Kind { get; }

    public ReadOnlySpan<char> Value { get; }

    /// <summary>From what stands between the angle brackets.</summary>
    public static Tag Parse(ReadOnlySpan<char> text)
    {
        text = text.Trim().TrimEnd('/');
        var end = text.IndexOfAny('=', ' ');
        return end < 0
            ? new(FindKind(text), default)
            : new(FindKind(text[..end]), text[(end + 1)..].Trim().Trim('"').Trim('\''));
    }

    /// <summary>A number, "120%" of the size that holds here, or "+4" and "-4" to it.</summary>
    public float? ReadSize(float current)
    {
        var isShare = Value.EndsWith("%");
        if (!float.TryParse(Value.TrimEnd('%'), NumberStyles.Float, CultureInfo.InvariantCulture, out var number)
            || !float.IsFinite(number))
        {
            return null;
        }

        var size = isShare ? current * number / 100 : Value[0] is '+' or '-' ? current + number : number;
        return Math.Clamp(size, 0, LargestSize);
    }

    /// <summary>"#F80", "#FF8800", "#FF8800CC" or one of a few names.</summary>
    public Color? ReadColor()
    {
        if (!Value.StartsWith('#'))
        {
            return FindNamedColor(Value);
        }

        var digits = Value[1..];
        if (digits.Length is not (3 or 6 or 8) || !uint.TryParse(digits, NumberStyles.AllowHexSpecifier, null, out _))
        {
            return null;
        }

        return Color.FromHex(digits.Length == 3
            ? new string([digits[0], digits[0], digits[1], digits[1], digits[2], digits[2]])
            : digits.ToString());
    }

    /// <summary>The number in "index=3" or plain "3".</summary>
    public int? ReadIndex()
    {
        var digits = Value[(Value.IndexOf('=') + 1)..].Trim('"');
        return int.TryParse(digits, NumberStyles.None, CultureInfo.InvariantCulture, out var index) ? index : null;
    }

    private static TagKind FindKind(ReadOnlySpan<char> name)
    {
        Span<char> lower = stackalloc char[8];
        return name.ToLowerInvariant(lower) < 0 ? TagKind.Unknown : lower[..name.Length] switch
        {
            "br" => TagKind.LineBreak,
            "sprite" => TagKind.Icon,
            "b" => TagKind.Bold,
            "u" => TagKind.Underline,
            "color" => TagKind.Color,
            "size" => TagKind.Size,
            "link" => TagKind.Link,
            _ => TagKind.Unknown,
        };
    }

    private static Color? FindNamedColor(ReadOnlySpan<char> name) => name switch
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
