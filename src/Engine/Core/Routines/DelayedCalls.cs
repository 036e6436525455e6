using System.Collections;

namespace Vostrel.Engine;

/// <summary>Calls that come later or again and again, as long as the component is there.</summary>
public static class DelayedCalls
{
    /// <summary>Calls an action once the wait is over, if the component is still there; without a wait in the next frame.</summary>
    public static Routine CallAfter(this Component component, Wait? wait, Action action) => component.Run(Call(wait, action));

    /// <summary>Calls an action every so many seconds until the condition holds, which is asked before each call.</summary>
    public static Routine CallUntil(
        this Component component, Func<bool> condition, float seconds, Action action, bool callImmediately = false) =>
        component.Run(Repeat(condition, Wait.Seconds(seconds), action, callImmediately));

    /// <summary>Calls an action every so many seconds, whatever the speed of the game.</summary>
    public static Routine CallRepeatedlyRealtime(
        this Component component, float seconds, Action action, bool callImmediately = false) =>
        component.Run(Repeat(static () => false, Wait.RealSeconds(seconds), action, callImmediately));

    private static IEnumerator Call(Wait? wait, Action action)
    {
        yield return wait;
        action();
    }

    private static IEnumerator Repeat(Func<bool> condition, Wait wait, Action action, bool callImmediately)
    {
        if (!callImmediately)
        {
            yield return wait;
        }

        while (!condition())
        {
            action();
            yield return wait;
        }
    }
}
