namespace Pelorin.Overworld.Dialogues.UInterface;

/// <summary>The frame of a conversation: black bars, places for portraits and speech, and the taps of the player.</summary>
public sealed partial class DialogueInterfaceService : Component, IService, IClickHandler, IUpdating
{
    private const float BarSeconds = 0.5f;

    private Sequence bars;

    /// <summary>The player wants to read on.</summary>
    public event Action? OnUserClick;

    public bool BlackBarsAreMoving => bars.IsActive;

    /// <summary>The bars are there, and taps reach nothing else.</summary>
    public bool IsShown => blocker.CatchesTaps;

    private static PLAudioService Audio => ServiceManager.GetService<PLAudioService>();

    private static SavegameService Savegame => ServiceManager.GetService<SavegameService>();

    /// <summary>A server that is being worked on may end the visit while somebody talks.</summary>
    public void OnBeforeSceneChanged()
    {
        Savegame.EventMaintenanceModeUpdated -= MaintenanceModeChanged;
        Savegame.EventMaintenanceModeUpdated += MaintenanceModeChanged;
    }

    public void FadeBlackBarsIn() => FadeBlackBars(isShown: true);

    public void FadeBlackBarsOut() => FadeBlackBars(isShown: false);

    void IUpdating.Update() => Fit();

    void IClickHandler.OnClick(PointerEvent pointer)
    {
        if (OnUserClick != null)
        {
            Audio.Play(SoundEnum.ButtonPressGeneric, SoundBus.UI, volume: 1);
            OnUserClick();
        }
    }

    protected override void Destroyed() => Savegame.EventMaintenanceModeUpdated -= MaintenanceModeChanged;

    private void MaintenanceModeChanged(bool maintenanceStatus) => Node.Active = !maintenanceStatus;

    private void FadeBlackBars(bool isShown)
    {
        blocker.CatchesTaps = isShown;
        bars.Kill();
        bars = new Sequence(Node).Append(glow.FadeTo(isShown ? Light.A : 0, BarSeconds).SetEase(Ease.Linear));
        foreach (var bar in blackBars)
        {
            bars.Insert(0, bar.FadeTo(isShown ? 1 : 0, BarSeconds).SetEase(Ease.Linear));
        }
    }
}
