namespace Vostrel.Engine.Text;

/// <summary>One character of a text, and the number of its look.</summary>
internal readonly record struct Letter(int Codepoint, int Look)
{
    /// <summary>Stands for a picture between the letters.</summary>
    public const int Icon = 0xFFFC;

    public bool IsLineBreak => Codepoint == '\n';

    /// <summary>Nothing is seen of it, and a line may end behind it, even where it has no width.</summary>
    public bool IsBlank => Codepoint is ' ' or '\n' or '\t' or 0x3000 or (>= 0x2000 and <= 0x200B and not 0x2007);

    public bool IsVisible => !IsBlank && Codepoint is not (Icon or 0xA0 or 0x2007 or 0x202F or 0x2060 or 0xFEFF);
}
