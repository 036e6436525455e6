namespace Vostrel.Engine.Text;

/// <summary>
/// What one glyph takes, as fractions of the font's size: the way to the next one, and the box around what is seen of
/// it, counted from the start of the baseline with y growing downwards.
/// </summary>
internal readonly record struct GlyphShape(float Advance, Rectangle Ink);
