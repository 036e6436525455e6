/*
 * Checks how typed text, keys and taps change an input field. The constructor builds the field and
 * records each changed text in the journal, and the final text with a prefix when editing ends.
 */
using Vostrel.Engine.Input;
using Vostrel.Engine.Interface;
using Vostrel.Engine.Tests.Core;

namespace Vostrel.Engine.Tests.Interface;

public sealed class InputFieldTests
{
    private readonly Player player = new();
    private readonly Journal journal = new();
    private readonly InputField field;

    public InputFieldTests()
    {
        field = new FieldLook().Build(player.Screen, "field", new(400, 100));
        field.Changed += text => journal.Add(text);
        field.EditingEnded += text => journal.Add($"ended:{text}");
        player.Step();
    }

    [Fact]
    public void WhatIsWrittenInOneFrameArrivesInItsOrderAndEnterEndsIt()
    {
        player.Write("lost, since nothing has the focus");
        player.Click(540, 960);
        var queue = player.Runtime.Input.Queue;
        queue.Type("1\n2🐶");
        queue.PressKey(Key.Backspace);
        queue.PressKey(Key.Left);
        queue.Type("0");
        queue.PressKey(Key.Enter);
        queue.Type("late");
        player.Step();
        // The line break is dropped and the rest arrives as one change. Backspace removes the
        // whole emoji, though it takes two chars, Left puts the caret between 1 and 2, and 0 makes
        // 102. Enter ends the editing, so the last text is lost.
        Assert.Equal("12🐶 12 102 ended:102", journal.Take());
        Assert.Equal("102", field.Label.Text);
        Assert.False(player.Runtime.Input.WantsText);
    }

    [Fact]
    public void ItTakesOnlyWhatItAllowsAndEndsWhenItIsHidden()
    {
        field.DigitsOnly = true;
        field.MaximumLength = 4;
        player.Click(540, 960);
        player.Write("a1-2 34567");
        // Letter, dash and spaces fall away, and of the digits 1234567 the first four fit.
        Assert.Equal("1234", journal.Take());

        field.Node.Active = false;
        player.Step();
        Assert.Equal("ended:1234", journal.Take());
        player.Write("5");
        Assert.Equal("1234", field.Text);
    }

    [Fact]
    public void ATapPutsTheCaretBetweenTheLettersThere()
    {
        field.SetSilently("MMMM");
        // The gap before the fourth letter goes from label to world to screen. Tapping two pixels
        // beside it must still choose that gap.
        var gap = field.Label.Node.ToWorldPoint(field.Label.CaretBefore(3));
        var screen = player.Runtime.Renderer.ViewOf(player.Runtime.Renderer.Items[0])!.Value.ToScreen(gap);
        player.Click(screen.X + 2, screen.Y);
        player.Write("i");
        Assert.Equal("MMMiM", journal.Take());
    }
}
