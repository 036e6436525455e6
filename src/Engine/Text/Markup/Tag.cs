/*
 * Splits the inside of a tag into a kind and a value, and reads the value as a size, a color or an
 * index. Parse comes first, and the caller then picks the reader that suits the kind. Value is a
 * slice of the text being read, not a copy, so whoever keeps it must turn it into a string.
 */
using System.Globalization;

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
        // The first '=' or blank ends the name: "sprite index=3" gives "sprite" and "index=3".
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

        // Where 40 holds, "120%" gives 48, "+4" gives 44 and "24" gives 24. An empty value has
        // failed to parse above, so Value[0] exists.
        var size = isShare ? current * number / 100 : Value[0] is '+' or '-' ? current + number : number;
        return Math.Clamp(size, 0, LargestSize);
    }

    public Color? ReadColor() => HtmlColor.Read(Value);

    /// <summary>The number in "index=3" or plain "3".</summary>
    public int? ReadIndex()
    {
        var digits = Value[(Value.IndexOf('=') + 1)..].Trim('"');
        // Only digits pass, so a sign can't produce the -1 that means NoIcon.
        return int.TryParse(digits, NumberStyles.None, CultureInfo.InvariantCulture, out var index) ? index : null;
    }

    private static TagKind FindKind(ReadOnlySpan<char> name)
    {
        // Holds the longest known name; for a name of more than eight chars ToLowerInvariant
        // returns -1, which gives Unknown.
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
}
