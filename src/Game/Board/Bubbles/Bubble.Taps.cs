/*
 * Turns touches into moves of the game. A finger coming down leads to ActivateSolo, which checks
 * whether taps are allowed, then either uses the selected booster or asks the game to pop the
 * piece, and shakes the piece if that is refused. A swipe looks for the neighbour in its direction
 * and calls ActivateCombined on that one. The virtual methods are where a kind of piece can react
 * in its own way.
 */
using Pelorin.Miscellaneous;

namespace Pelorin.BubbleMinigame;

/// <summary>What the player does to a piece.</summary>
public partial class Bubble : IOnMouseDown, ITapHandler, ISwipeHandler
{
    private const float ShakeSeconds = 0.5f;
    private const float ShakeStrength = 0.25f;
    private const float SwipeAccuracy = 0.9f;

    /// <summary>
    /// Holds from the start of a shake until EndShake or ReturnToPool, and keeps a second shake or
    /// a flinch from starting meanwhile.
    /// </summary>
    private bool isShaking;

    /// <summary>A tap may pop its group.</summary>
    public bool CanBeClicked => Type.IsPlain;

    private static TutorialService Tutorial => ServiceManager.GetService<TutorialService>();

    private static BoosterService Boosters => ServiceManager.GetService<BoosterService>();

    /// <summary>The finger has just come down on the piece.</summary>
    public virtual void OnMouseDownSpecial() => ActivateSolo();

    /// <summary>It has gone up again at the same place.</summary>
    public virtual void OnTap()
    {
    }

    public void OnSwipe(Vector2 direction)
    {
        if (!Tutorial.Allows(GestureType.Swipe))
        {
            return;
        }

        foreach (var neighbor in GetNeighborRings())
        {
            // For a direction of length 1, a dot product of 0.9 means at most about 26 degrees off
            // the line to the neighbour. A swipe that fits none does nothing.
            if (Vector2.Dot(Vector2.Normalize(neighbor.WorldPosition - WorldPosition), direction) < SwipeAccuracy)
            {
                continue;
            }

            if (!Tutorial.TutorialRunning || neighbor.CanBeClickedDuringTutorial)
            {
                neighbor.ActivateCombined(this);
            }

            // The first neighbour that fits settles the swipe, even if the lesson does not let it
            // react.
            return;
        }
    }

    /// <summary>Pops the group, or hands the piece to the booster that the player has chosen.</summary>
    public virtual void ActivateSolo()
    {
        if (Game.TapsAreHeld || Tutorial.TutorialRunning && !CanBeClickedDuringTutorial || !Tutorial.Allows(GestureType.Tap))
        {
            return;
        }

        if (Boosters.AnyBoosterSelected && !Boosters.AnyBoosterActive)
        {
            UseBooster(Boosters.selectedBoosterType);
        }
        else if (!CanBeClicked && !Type.IsPowerup || !Game.Tap(this))
        {
            // Reached without asking the game if the piece is neither plain nor a powerup,
            // otherwise when Game.Tap answers false.
            Refuse();
        }
    }

    /// <summary>Another piece was swiped onto this one.</summary>
    public virtual void ActivateCombined(Bubble otherBubble)
    {
    }

    public void DoTheBubbleShake()
    {
        if (isShaking || Boosters.AnyBoosterSelected)
        {
            return;
        }

        isShaking = true;
        // Flinch and shake both drive the jolt, so the flinch must stop first, and its leftover
        // offset is cleared.
        flinch.Kill();
        Jolt = Vector2.Zero;
        ServiceManager.GetService<BubbleSoundService>().PlayDenySound();
        Tween.Shake(Node, this, JoltProperty, new(ShakeStrength), ShakeSeconds, vibrato: 10, randomness: 0).AddComplete(EndShake);
    }

    /// <summary>The six pieces around it.</summary>
    public IEnumerable<Bubble> GetNeighborRings() => ServiceManager.GetService<BubbleService>().GetNeighbors(this);

    private void UseBooster(BoosterType booster)
    {
        if (Game.Play.CanUseBooster(booster, Position))
        {
            Boosters.ActivateBooster(booster, this);
        }
    }

    private void Refuse()
    {
        if (Game.PreGameHasBeenWon)
        {
            return;
        }

        DoTheBubbleShake();
        // Only a plain piece takes its neighbours of the same colour along; others shake alone.
        // The shake does not spread beyond the direct neighbours.
        if (!CanBeClicked)
        {
            return;
        }

        foreach (var neighbor in GetNeighborRings())
        {
            if (neighbor.Color == Color)
            {
                neighbor.DoTheBubbleShake();
            }
        }
    }

    private void EndShake()
    {
        isShaking = false;
        Jolt = Vector2.Zero;
    }
}
