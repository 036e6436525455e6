using System.Collections;

namespace Vostrel.Engine;

public static class DelayedCalls
{
    /// <summary>Calls an action once the wait is over, if the component is still there; without a wait in the next frame.</summary>
    public static Routine CallAfter(this Component component, Wait? wait, Action action) => component.Run(Call(wait, action));

    private static IEnumerator Call(Wait? wait, Action action)
    {
        yield return wait;
        action();
    }
}
