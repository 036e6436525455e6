namespace Vostrel.Modules.Input;

/// <summary>One way in which a game reacts to gestures. Only one mode hears of them at a time.</summary>
public interface IInputMode : IInputListener
{
    /// <summary>Set by the module when another mode takes over, and by the game to block what the mode sees fit.</summary>
    bool Paused { get; set; }

    void OnStart()
    {
    }

    void OnEnd()
    {
    }

    void OnPause()
    {
    }

    void OnContinue()
    {
    }

    /// <summary>Every frame while it is not paused.</summary>
    void OnUpdate()
    {
    }
}
