namespace Pelorin.BubbleMinigame;

/// <summary>Ends a level at once, or lets its belts run.</summary>
public sealed partial class GameService
{
    [Cheat(Key.G, CSHotkey.Ctrl | CSHotkey.Shift, ClosePopup = true)]
    public void CheatGameOver()
    {
        Begin();
        Play.GiveUp();
        End();
    }

    public void MoveBelts()
    {
        Begin();
        Play.MoveBelts();
        End();
    }
}
