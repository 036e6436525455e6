namespace Vostrel.Modules.Input;

/// <summary>What the player does with the mouse or with fingers. Positions are in units of the screen.</summary>
public interface IInputListener
{
    /// <summary>Every frame in which anything is held down, before all else.</summary>
    void OnActiveInput(Vector2 position)
    {
    }

    void OnPress(Vector2 position)
    {
    }

    void OnMove(Vector2 position)
    {
    }

    /// <summary>Held down without moving, every frame.</summary>
    void OnPositionHold(Vector2 position)
    {
    }

    /// <summary>Pressed and released without a way between.</summary>
    void OnClick(Vector2 position)
    {
    }

    /// <summary>Also comes after zooming and turning, where no press went before.</summary>
    void OnRelease(Vector2 position)
    {
    }

    void OnZoom(float amount)
    {
    }

    void OnRotate(float degrees)
    {
    }
}
