namespace Vostrel.Engine.Interface;

/// <summary>A component that turns down some clicks of the player on the buttons on its node and below.</summary>
public interface IClickFilter
{
    bool Accepts(Button button);
}
