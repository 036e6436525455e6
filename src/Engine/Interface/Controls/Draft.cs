namespace Vostrel.Engine.Interface;

/// <summary>A text while somebody writes in it, and the place where the next letter goes.</summary>
internal sealed class Draft
{
    public string Text { get; private set; } = "";

    public int Caret { get; private set; }

    /// <summary>The caret's place in letters as they are seen: some take two places in a string.</summary>
    public int CaretLetter => Text.Take(Caret).Count(letter => !char.IsLowSurrogate(letter));

    public void Set(string text)
    {
        Text = text;
        Caret = text.Length;
    }

    public void Insert(string text)
    {
        Text = Text.Insert(Caret, text);
        Caret += text.Length;
    }

    public void DeleteBefore()
    {
        var end = Caret;
        MoveBack();
        Text = Text.Remove(Caret, end - Caret);
    }

    public void DeleteAfter()
    {
        var start = Caret;
        MoveOn();
        Text = Text.Remove(start, Caret - start);
        Caret = start;
    }

    public void MoveBack() => Caret -= Caret > 1 && char.IsLowSurrogate(Text[Caret - 1]) ? 2 : Math.Min(1, Caret);

    public void MoveOn() =>
        Caret = Math.Min(Text.Length, Caret + (Caret < Text.Length && char.IsHighSurrogate(Text[Caret]) ? 2 : 1));

    public void MoveToStart() => Caret = 0;

    public void MoveToEnd() => Caret = Text.Length;

    public void MoveToLetter(int letter)
    {
        MoveToStart();
        for (var i = 0; i < letter; i++)
        {
            MoveOn();
        }
    }
}
