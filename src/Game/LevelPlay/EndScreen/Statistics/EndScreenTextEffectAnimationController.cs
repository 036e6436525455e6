using System.Collections;

namespace Pelorin.BubbleMinigame;

/// <summary>Tells what the player has done well in the level. What the first page has no room for follows on a second.</summary>
internal sealed class EndScreenTextEffectAnimationController(UiNode counter)
{
    private const float ReadingSeconds = 2.5f;

    private readonly EndscreenStatisticPage firstPage = new(counter);
    private readonly EndscreenStatisticPage secondPage = new(counter);

    public IEnumerator Show(Func<EndscreenStatisticType, int> getStatisticValue)
    {
        foreach (var type in Enum.GetValues<EndscreenStatisticType>())
        {
            if (getStatisticValue(type) is > 0 and var count)
            {
                var text = new EndscreenText(type, count);
                _ = firstPage.AddToPage(text) || secondPage.AddToPage(text);
            }
        }

        yield return firstPage.ShowPage();
        if (!secondPage.IsEmpty)
        {
            yield return Wait.Seconds(ReadingSeconds);
            yield return firstPage.HidePage();
            yield return secondPage.ShowPage();
        }
    }
}
