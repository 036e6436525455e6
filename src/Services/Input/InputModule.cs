/*
 * Keeps one current mode and a stack of those set aside for it. StartMode either pauses and stacks
 * the current mode or ends it; ContinuePreviousMode ends the current one and resumes the top of
 * the stack. Gestures reach a mode through Input.Listener, which has to change together with
 * CurrentInputMode.
 */
namespace Vostrel.Modules.Input;

/// <summary>Reads the player's gestures once a frame and hands them to the current input mode.</summary>
public sealed class InputModule : Component, IInputModule, IUpdating
{
    /// <summary>
    /// With A paused for B and B for C, leaving C brings back B, and leaving B brings back A.
    /// </summary>
    private readonly Stack<IInputMode> previousInputModes = new();

    public Input Input { get; } = Runtime.Platform.Device.Kind == DeviceKind.Handheld ? new MobileInput() : new StandaloneInput();

    public IInputMode? CurrentInputMode { get; private set; }

    public IInputMode? PreviousInputMode => previousInputModes.TryPeek(out var mode) ? mode : null;

    public void Update()
    {
        // Gestures may change the mode, so the mode is looked up after them.
        Input.Update();
        if (CurrentInputMode is { Paused: false } mode)
        {
            mode.OnUpdate();
        }
    }

    public void StartMode(IInputMode mode, bool pausePrevious)
    {
        if (pausePrevious && CurrentInputMode is { } current)
        {
            // A mode that is paused already gets no second OnPause, but is stacked all the same.
            PauseCurrentMode();
            previousInputModes.Push(current);
        }
        else
        {
            AbortCurrentMode();
        }

        CurrentInputMode = mode;
        Input.Listener = mode;
        mode.Paused = false;
        // Comes last, so that a mode which starts another from here isn't overwritten afterwards.
        mode.OnStart();
    }

    public void PauseCurrentMode()
    {
        if (CurrentInputMode is { Paused: false } mode)
        {
            Input.Listener = null;
            mode.OnPause();
            mode.Paused = true;
        }
    }

    public void ContinueCurrentMode()
    {
        if (CurrentInputMode is { Paused: true } mode)
        {
            Continue(mode);
        }
    }

    public void AbortCurrentMode()
    {
        if (CurrentInputMode is { } mode)
        {
            // Also ends a paused mode. The stack stays as it is.
            Input.Listener = null;
            mode.Paused = false;
            mode.OnEnd();
            CurrentInputMode = null;
        }
    }

    public void ContinuePreviousMode()
    {
        AbortCurrentMode();
        if (previousInputModes.TryPop(out var mode))
        {
            Continue(mode);
        }
        else
        {
            Log.Error("There is no previous input mode! No input mode will be active now!");
        }
    }

    private void Continue(IInputMode mode)
    {
        CurrentInputMode = mode;
        Input.Listener = mode;
        mode.Paused = false;
        mode.OnContinue();
    }
}
