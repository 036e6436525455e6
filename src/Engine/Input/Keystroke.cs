namespace Vostrel.Engine.Input;

/// <summary>One step of writing, in the order it came: text, or a key such as Backspace, repeated while it is held.</summary>
public readonly record struct Keystroke(Key Key, string Text);
