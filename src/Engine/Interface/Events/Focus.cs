/*
 * Holds the one component that gets the keys, and tells it when it gains or loses them. Update
 * first drops an owner that can no longer have the focus, then sends the keys, and only then lets
 * a press choose another. Keys of that same frame thus still go to the old owner.
 */
namespace Vostrel.Engine.Interface;

/// <summary>What the keyboard speaks to. A press moves it, or takes it away if nothing there wants it.</summary>
public sealed class Focus
{
    private IFocusable? owner;

    internal Focus()
    {
    }

    public IFocusable? Owner => owner is { CanHaveFocus: true } ? owner : null;

    public void Set(IFocusable? next)
    {
        if (next is { CanHaveFocus: false })
        {
            next = null;
        }

        if (next == owner)
        {
            return;
        }

        var last = owner;
        owner = next;
        Tell(last, static focusable => focusable.OnBlur());
        // OnBlur may itself call Set. The owner is then another one, and this one must not hear
        // that it has the focus.
        if (owner == next)
        {
            Tell(next, static focusable => focusable.OnFocus());
        }
    }

    internal void Update(InputState input, Hit? hit)
    {
        if (owner is { CanHaveFocus: false })
        {
            Set(null);
        }

        foreach (var keystroke in input.Keystrokes)
        {
            // Owner is read for each keystroke, since the one before may have moved the focus.
            Tell(Owner, focusable => (focusable as IKeystrokeHandler)?.OnKeystroke(keystroke));
        }

        if (input.WentDown(Key.Enter))
        {
            Tell(Owner, static focusable => (focusable as ISubmitHandler)?.OnSubmit());
        }

        if (input.Primary.WentDown)
        {
            Set(Bubbling.FindHandler<IFocusable>(hit?.Node)?.Get<IFocusable>());
        }
    }

    private static void Tell(IFocusable? focusable, Action<IFocusable> call)
    {
        if (focusable == null)
        {
            return;
        }

        try
        {
            call(focusable);
        }
        catch (Exception exception)
        {
            Log.Exception(exception, $"focus of {focusable.GetType().Name}");
        }
    }
}
