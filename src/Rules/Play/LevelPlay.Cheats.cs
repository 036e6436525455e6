namespace Pelorin.BubbleMinigame.Rules;

/// <summary>What only developers can do to a level.</summary>
public sealed partial class LevelPlay
{
    /// <summary>The belts go one step further without a tap.</summary>
    public void MoveBelts()
    {
        BeginInput();
        belts.Move();
        GoOn();
    }

    /// <summary>The level is lost, whatever could still be tapped.</summary>
    public void GiveUp()
    {
        BeginInput();
        if (!State.PreGameHasBeenWon && !State.GameOver)
        {
            State.GameOver = true;
            Events.Begin(BoardStage.Outcome);
            Events.Add(BoardEventKind.GameOver);
        }
    }
}
