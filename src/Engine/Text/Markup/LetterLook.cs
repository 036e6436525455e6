namespace Vostrel.Engine.Text;

/// <summary>What the tags around a letter change about it. What is not set comes from the style.</summary>
internal readonly record struct LetterLook
{
    public const int NoIcon = -1;

    public LetterLook()
    {
    }

    public Color? Color { get; init; }

    public float? Size { get; init; }

    public bool IsBold { get; init; }

    public bool IsUnderlined { get; init; }

    public string? Link { get; init; }

    /// <summary>The number of the picture that stands in place of a letter.</summary>
    public int Icon { get; init; } = NoIcon;
}
