/*
 * Runs the attention rounds of the side menu. StartWobble builds one tween sequence over the
 * badges, its completion starts WobbleAgain, and that routine waits and calls StartWobble once
 * more. The two fields let a new start cancel what is still under way.
 */
using System.Collections;

namespace Assets.Scripts.UI;

/// <summary>Now and then the badges wobble, one after the other, so that none is forgotten.</summary>
public sealed partial class SideMenuService
{
    private const float WobbleStartDelay = 1;
    private const float WobbleItemDelay = 0.2f;
    private const float WobbleRoundDelay = 4;
    private const float WobbleSeconds = 0.6f;

    private static readonly Vector2 WobbleStrength = new(0.5f, 0.05f);

    private Sequence wobble;
    private Routine? nextRound;

    private void StartWobble()
    {
        nextRound?.Stop();
        wobble.Kill();
        wobble = new Sequence(Node).AppendInterval(WobbleStartDelay);
        // Each pass pushes the shakes already placed back by 0.2 seconds, so going from last to
        // first lets the top badge begin: three active ones start at 0.2, 0.4 and 0.6.
        for (var i = badges.Count - 1; i >= 0; i--)
        {
            if (badges[i].Node.ActiveInHierarchy)
            {
                wobble
                    .Insert(0, badges[i].Node.ShakeScale(WobbleStrength, WobbleSeconds, vibrato: 8, randomness: 0))
                    .PrependInterval(WobbleItemDelay);
            }
        }

        wobble.AddComplete(() => nextRound = Run(WobbleAgain()));
    }

    private IEnumerator WobbleAgain()
    {
        badges.ForEach(badge => badge.Node.LocalScale = Vector2.One);
        yield return Wait.Seconds(WobbleRoundDelay - WobbleStartDelay);
        StartWobble();
    }
}
