using System.Collections;

namespace Pelorin.BubbleMinigame;

/// <summary>Lets the normal pieces fade, ring after ring around a cell.</summary>
public sealed class BubbleFadeService : Component, IService
{
    /// <summary>From the first ring to the last.</summary>
    public const float Seconds = Rings * RingSeconds;

    private const int Rings = 8;
    private const float RingSeconds = 0.1f;
    private const float FadeSeconds = 0.15f;

    /// <summary>Pieces vanish from the edge inwards and come back from the middle outwards.</summary>
    public Routine StartFading(BubblePosition center, FadeType type) => Run(Fade(center, type));

    /// <summary>Whoever leaves the level in the middle of it.</summary>
    public void OnUnRegister() => StopRoutines();

    private static IEnumerator Fade(BubblePosition center, FadeType type)
    {
        // The player may pop a group meanwhile, and what falls into another ring must not be left out.
        var rings = ServiceManager.GetService<BubbleService>().Bubbles.Values
            .Where(bubble => bubble.Type == BubbleType.Normal)
            .ToLookup(bubble => bubble.Position.DistanceTo(center));
        for (var i = 0; i < Rings; i++)
        {
            foreach (var bubble in rings[type == FadeType.FadeIn ? i : Rings - 1 - i])
            {
                if (type == FadeType.FadeIn)
                {
                    bubble.FadeInBubble(FadeSeconds);
                }
                else
                {
                    bubble.FadeOutBubble(FadeSeconds);
                }
            }

            yield return Wait.Seconds(RingSeconds);
        }
    }
}

public enum FadeType
{
    FadeIn = 0,
    FadeOut = 1,
}
