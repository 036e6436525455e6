namespace Pelorin.Overworld;

/// <summary>Lets the player look around in the clinic, and cutscenes show what they tell of.</summary>
public sealed partial class OverworldCameraService : Component, IService, ILateUpdating
{
    public const float MinOrthoSize = 9.25f;
    public const float StartOrthoSize = 15;
    public const float MaxOrthoSize = StartOrthoSize;

    private const float SecondsToOwnZoom = 0.6f;

    private bool isCameraReset;

    /// <summary>Raised every frame: whatever lies over places of the world takes its new place.</summary>
    public event Action? EventCameraMoved;

    /// <summary>The player has begun to look around.</summary>
    public event Action? EventCameraMoveStarted;

    public Camera Camera { get; set; } = null!;

    public Vector2 CameraStartPosition { get; private set; }

    /// <summary>Others hold it still, for as long as something flies over the screen.</summary>
    public bool CameraMovementIsBlocked { get; set; }

    private static PlayerAccountService Account => ServiceManager.GetService<PlayerAccountService>();

    private bool IsFrozen =>
        CmdListService.CutsceneIsRunning
        || ZoomCmdIsRunning
        || ShakeCmdIsRunning
        || MoveCameraCmdIsRunning
        || CameraMovementIsBlocked
        || ServiceManager.GetService<TutorialService>().TutorialRunning
        || ServiceManager.GetService<PLPopupService>().IsOpenOrPending<DecisionPopup>();

    private Vector2 Position
    {
        get => Camera.Node.Position;
        set => Camera.Node.Position = value;
    }

    public void OnRegister()
    {
        Camera ??= Camera.Main!;
        CameraStartPosition = Position;
        Camera.HalfHeight = Account.GetCameraZoom();
    }

    public void OnAllRegistered() => ServiceManager.GetService<CmdListService>().CMDListEnded += CMDListEnded;

    public void OnSceneReady() => Camera.HalfHeight = Account.GetCameraZoom();

    void ILateUpdating.LateUpdate()
    {
        if (!IsFrozen)
        {
            if (!isCameraReset && !IsInteractingWithUi())
            {
                UpdateCameraZoom();
                UpdateCameraMovement();
            }

            isCameraReset = false;
        }
        else
        {
            // Who is still touching the screen when the view is free again drags it from there.
            mouseIsDown = isInteractingWithUi = false;
        }

        EventCameraMoved?.Invoke();
    }

    /// <summary>The player gets the own zoom back, but goes on looking at where the story has led.</summary>
    private void CMDListEnded(int cutsceneId) => SetCameraZoom(Account.GetCameraZoom(), SecondsToOwnZoom);
}
