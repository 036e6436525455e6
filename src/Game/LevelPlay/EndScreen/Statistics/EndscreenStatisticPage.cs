using System.Collections;

namespace Pelorin.BubbleMinigame;

/// <summary>Room for four texts: two in its upper half, two in its lower.</summary>
internal sealed class EndscreenStatisticPage
{
    private const int TextsInARow = 2;
    private const int Rows = 2;
    private const float Spacing = 6;

    private readonly List<EndscreenText> texts = [];
    private readonly UiNode page;

    /// <param name="counter">It hangs on the lower edge.</param>
    public EndscreenStatisticPage(UiNode counter)
    {
        var size = EndscreenText.Size * new Vector2(TextsInARow, Rows) + new Vector2(Spacing);
        page = new UiNode("statistics", counter) { Size = size, Pivot = new(0.5f, 1) };
        page.AnchorTo(0.5f, 0).AnchoredPosition = new(0, EndscreenText.Size.Y / 2);
        page.Add(new GridGroup { Columns = TextsInARow, CellSize = EndscreenText.Size, Spacing = new(Spacing), Alignment = new(0.5f, 1) });
    }

    public bool IsEmpty => texts.Count == 0;

    /// <summary>Answers whether there was room for it.</summary>
    public bool AddToPage(EndscreenText text)
    {
        if (texts.Count == TextsInARow * Rows)
        {
            return false;
        }

        texts.Add(text);
        text.AddTo(page);
        return true;
    }

    /// <summary>One text after the other.</summary>
    public IEnumerator ShowPage()
    {
        foreach (var text in texts)
        {
            yield return text.Show();
        }
    }

    public IEnumerator HidePage()
    {
        yield return texts.ConvertAll(text => text.FadeOut())[^1];
        page.Active = false;
    }
}
