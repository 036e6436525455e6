namespace Vostrel.Engine.Text;

/// <summary>The letters from one number up to, but not including, another, and the room they take.</summary>
internal readonly record struct TextLine(int First, int End, float Width, float Top, float Height)
{
    public float Bottom => Top + Height;
}
