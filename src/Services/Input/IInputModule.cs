namespace Vostrel.Modules.Input;

public interface IInputModule : IModule
{
    Input Input { get; }

    IInputMode? CurrentInputMode { get; }

    /// <summary>The one that goes on when the current mode is left.</summary>
    IInputMode? PreviousInputMode { get; }

    /// <param name="mode">It takes over at once.</param>
    /// <param name="pausePrevious">Keeps the current mode for later instead of ending it.</param>
    void StartMode(IInputMode mode, bool pausePrevious);

    void PauseCurrentMode();

    void ContinueCurrentMode();

    void AbortCurrentMode();

    void ContinuePreviousMode();
}
