namespace Vostrel.Engine.Interface;

/// <summary>A component that lets some taps through what would catch them on its node, such as a hole in an overlay.</summary>
public interface ITapFilter
{
    bool Catches(Vector2 world);
}
