/*
 * Asks the machine anew at each check and keeps wasThere between checks; without an awaited state
 * it is finished at once.
 */
namespace Vostrel.Engine.Animations;

internal sealed class StateWait(AnimationMachine machine, AnimationState? awaited, float progress) : IPending
{
    private bool wasThere;

    public bool IsFinished => awaited == null || machine.IsDoneWith(awaited, progress, ref wasThere);
}
