/*
 * Turns a text into a list of code points, each with the index of the look that held where it
 * stood. Read asks FindTag at each place whether a tag begins there and hands its inside to
 * ReadTag, which adds a letter or opens or closes a look. During a read looks are only appended,
 * so the newest one is in force and earlier indexes stay valid.
 */
using System.Runtime.InteropServices;
using System.Text;

namespace Vostrel.Engine.Text;

/// <summary>
/// Takes a text with tags apart into letters and their looks. Tags that nobody knows are left out; whatever else stands
/// between angle brackets, such as "1 &lt; 2", is text.
/// </summary>
internal sealed class MarkupReader
{
    private const int LongestTag = 256;

    private readonly List<Letter> letters = [];
    private readonly List<LetterLook> looks = [];
    private readonly List<OpenTag> open = [];
    private float styleSize;

    public ReadOnlySpan<Letter> Letters => CollectionsMarshal.AsSpan(letters);

    public ReadOnlySpan<LetterLook> Looks => CollectionsMarshal.AsSpan(looks);

    public void Read(ReadOnlySpan<char> text, float size, bool hasTags)
    {
        letters.Clear();
        looks.Clear();
        open.Clear();
        // Entry 0 is the plain look, so there is a newest look before any tag is met.
        looks.Add(new());
        styleSize = size;
        while (!text.IsEmpty)
        {
            if (hasTags && FindTag(text) is var tagLength and > 0)
            {
                ReadTag(text[1..(tagLength - 1)]);
                text = text[tagLength..];
                continue;
            }

            // Half a surrogate pair decodes to the replacement character and still uses up a char,
            // so the loop moves on. Leaving out '\r' makes "\r\n" a single line break.
            Rune.DecodeFromUtf16(text, out var rune, out var used);
            text = text[used..];
            if (rune.Value != '\r')
            {
                Add(rune.Value);
            }
        }
    }

    /// <summary>
    /// Gives the length of the tag with both brackets, or 0 if this is text. For "&lt;b&gt;x" the
    /// '&gt;' is at 1 in the slice, so the length is 3; in "&lt;b&lt;u&gt;" another '&lt;' comes
    /// first, so the result is 0.
    /// </summary>
    private static int FindTag(ReadOnlySpan<char> text)
    {
        if (text[0] != '<' || text.Length < 3 || !(char.IsAsciiLetter(text[1]) || text[1] == '/'))
        {
            return 0;
        }

        var end = text[1..Math.Min(text.Length, LongestTag)].IndexOfAny('>', '<', '\n');
        return end > 0 && text[end + 1] == '>' ? end + 2 : 0;
    }

    private void ReadTag(ReadOnlySpan<char> text)
    {
        if (text[0] == '/')
        {
            Close(Tag.Parse(text[1..]).Kind);
            return;
        }

        var tag = Tag.Parse(text);
        var look = looks[^1];
        switch (tag.Kind)
        {
            case TagKind.LineBreak:
                Add('\n');
                break;
            case TagKind.Icon when tag.ReadIndex() is { } icon:
                // The picture gets a look of its own; the former look is then added again for the
                // letters behind it.
                looks.Add(look with { Icon = icon });
                Add(Letter.Icon);
                looks.Add(look);
                break;
            case TagKind.Bold:
                Open(tag.Kind, look with { IsBold = true });
                break;
            case TagKind.Underline:
                Open(tag.Kind, look with { IsUnderlined = true });
                break;
            case TagKind.Color:
                // A color that can't be read still opens the tag, so that its closing tag does not
                // end an outer color.
                Open(tag.Kind, look with { Color = tag.ReadColor() ?? look.Color });
                break;
            case TagKind.Size:
                Open(tag.Kind, look with { Size = tag.ReadSize(look.Size ?? styleSize) ?? look.Size });
                break;
            case TagKind.Link:
                Open(tag.Kind, look with { Link = tag.Value.ToString() });
                break;
        }
    }

    private void Add(int codepoint) => letters.Add(new(codepoint, looks.Count - 1));

    private void Open(TagKind kind, LetterLook look)
    {
        // The look before must be saved first, as looks[^1] is the changed one after the next
        // line.
        open.Add(new(kind, looks[^1]));
        looks.Add(look);
    }

    /// <summary>Takes back what the last such tag changed, and only that: tags may close in any order.</summary>
    private void Close(TagKind kind)
    {
        // In "<b><u>x</b>y" the y loses the bold but stays underlined. A closing tag without an
        // open partner changes nothing.
        var index = open.FindLastIndex(tag => tag.Kind == kind);
        if (index < 0)
        {
            return;
        }

        var (look, before) = (looks[^1], open[index].Before);
        open.RemoveAt(index);
        looks.Add(kind switch
        {
            TagKind.Bold => look with { IsBold = before.IsBold },
            TagKind.Underline => look with { IsUnderlined = before.IsUnderlined },
            TagKind.Color => look with { Color = before.Color },
            TagKind.Size => look with { Size = before.Size },
            _ => look with { Link = before.Link },
        });
    }

    /// <summary>A tag that is still to be closed, and what held before it.</summary>
    private readonly record struct OpenTag(TagKind Kind, LetterLook Before);
}
