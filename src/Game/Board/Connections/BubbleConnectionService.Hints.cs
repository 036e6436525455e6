namespace Pelorin.BubbleMinigame;

/// <summary>Shows a player who hesitates what could be tapped.</summary>
public sealed partial class BubbleConnectionService : IUpdating
{
    private const float FirstHintSeconds = 3;
    private const float NextHintSeconds = 5;

    private double nextHint;
    private bool hasHint;

    void IUpdating.Update()
    {
        if (!Game.IsAtRest || Game.PreGameHasBeenWon)
        {
            nextHint = Clock.Now + FirstHintSeconds;
            TakeHintBack();
        }
        else if (Clock.Now >= nextHint)
        {
            nextHint = Clock.Now + NextHintSeconds;
            hasHint = true;
            GiveHint();
        }
    }

    /// <summary>It must not go on beside what the player has just set off.</summary>
    private void TakeHintBack()
    {
        if (hasHint)
        {
            hasHint = false;
            foreach (var bubble in Bubbles.Bubbles.Values)
            {
                bubble.EndHighlight();
            }
        }
    }

    /// <summary>The largest group, or without any the best powerup with all that it could be combined with.</summary>
    private static void GiveHint()
    {
        var longest = Game.Play.Groups.FindLongestConnection();
        foreach (var piece in longest)
        {
            if (piece.Type == BubbleType.Normal)
            {
                Bubbles.OnScreen(piece)?.DoTheBubbleHighlight();
            }
        }

        if (longest.Count > 0 || Bubbles.Bubbles.Values.Where(IsPowerup).MaxBy(static bubble => PowerupPairs.Rank(bubble.Type)) is not { } best)
        {
            return;
        }

        best.DoTheBubbleHighlight();
        foreach (var neighbor in Bubbles.GetNeighbors(best).Where(IsPowerup))
        {
            neighbor.DoTheBubbleHighlight();
        }
    }

    private static bool IsPowerup(Bubble bubble) => bubble.Type.IsPowerup;
}
