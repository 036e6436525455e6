/*
 * Turns the letters and looks that MarkupReader produces back into one line of text, to compare it
 * with the expected one. Each letter points to its look by an index into Looks; Describe writes
 * that look in short form, and brackets appear where it differs from the one before. Tags that are
 * unknown or have a bad value vanish without a change of look, while a "<" that starts no tag
 * stays.
 */
using System.Text;
using Vostrel.Engine.Text;

namespace Vostrel.Engine.Tests.Text;

public sealed class MarkupTests
{
    /// <summary>A letter follows its look in brackets wherever that changes: b, u, size, colour, link, number of the icon.</summary>
    [Theory]
    [InlineData("a<b>b</b>c", "a[b]b[]c")]
    [InlineData("<B>a<u>b</b>c</u>", "[b]a[bu]b[u]c")]
    [InlineData("<size=20>a<size=50%>b</size>c<size=+4>d", "[20]a[10]b[20]c[24]d")]
    [InlineData("well-<size=0> </size>being", "well-[0] []being")]
    [InlineData("<color=#F00>a<color=\"#00FF0080\">b</color>c", "[#FF0000FF]a[#00FF0080]b[#FF0000FF]c")]
    [InlineData("<color=#0F08>a", "[#00FF0088]a")]
    [InlineData("see <link=\"help\">here</link><br/>or<br>there", "see [help]here[]\nor\nthere")]
    [InlineData("100 <sprite index=2> and <sprite=1>", "100 [*2]*[] and [*1]*")]
    [InlineData("<i>a</i><mark=3>b</nonsense><size=big>c<color=puce>d<sprite index=x><size=NaN>", "abcd")]
    [InlineData("1 < 2 > 0, <3, a<b, <, <>, </>, <b", "1 < 2 > 0, <3, a<b, <, <>, , <b")]
    public void TagsChangeTheLookAndNothingElseIsLost(string source, string expected)
    {
        var reader = new MarkupReader();
        reader.Read(source, 40, hasTags: true);
        var shown = new StringBuilder();
        var last = "";
        foreach (var letter in reader.Letters)
        {
            var look = Describe(reader.Looks[letter.Look]);
            // Descriptions are compared, not indices, so two equal looks in a row make no bracket.
            // A return to the plain look shows as "[]".
            shown.Append(look == last ? "" : $"[{look}]");
            shown.Append(letter.Codepoint == Letter.Icon ? "*" : new Rune(letter.Codepoint).ToString());
            last = look;
        }

        Assert.Equal(expected, shown.ToString());
    }

    private static string Describe(LetterLook look)
    {
        var color = look.Color is { } c ? $"#{Hex(c.R)}{Hex(c.G)}{Hex(c.B)}{Hex(c.A)}" : "";
        var icon = look.Icon == LetterLook.NoIcon ? "" : $"*{look.Icon}";
        // A size that no tag has set is printed as nothing, but a size of zero as "0".
        return $"{(look.IsBold ? "b" : "")}{(look.IsUnderlined ? "u" : "")}{look.Size}{color}{look.Link}{icon}";
    }

    /// <summary>
    /// Undoes the division by 255: the 8 in #0F08 stands for 88, or 136 of 255, and comes out as
    /// "88" again.
    /// </summary>
    private static string Hex(float share) => ((int)MathF.Round(share * 255)).ToString("X2");
}
