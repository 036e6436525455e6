namespace Assets.Scripts.Overworld.CutsceneCMDs.Commands;

/// <summary>Cutscenes and all else five times as fast.</summary>
public sealed partial class CmdListService
{
    private const float Turbo = 5;

    [Cheat(Key.T, CSHotkey.Ctrl | CSHotkey.Shift, IsToggle = true, ClosePopup = true)]
    public void CheatTurbo(bool on) => Clock.TimeScale = on ? Turbo : 1;
}
