namespace Vostrel.Engine.Animations;

public sealed partial class AnimationMachine
{
    private int searches;

    /// <summary>
    /// For a routine to wait until a state was played that far. The wait also ends when the state was left, or when
    /// nothing that is set now leads there.
    /// </summary>
    public IPending Until(string stateName, float progress = 1) => new StateWait(this, FindOrWarn(stateName), progress);

    /// <summary>Whether the state was played that far, or never will be.</summary>
    internal bool IsDoneWith(AnimationState awaited, float progress, ref bool wasThere)
    {
        if (!IsActive)
        {
            return true;
        }

        if (IsTriggered(awaited))
        {
            return false;
        }

        if (state == awaited)
        {
            wasThere = true;
            return Progress >= progress;
        }

        searches++;
        return wasThere || state == null || !Leads(state, awaited);
    }

    /// <summary>The next step will start it, perhaps anew.</summary>
    private bool IsTriggered(AnimationState awaited)
    {
        foreach (var way in transitions)
        {
            if (way.To == awaited && state != null && way.Leaves(state) && signals.IsSet(way.Trigger))
            {
                return true;
            }
        }

        return false;
    }

    /// <summary>By the ends of clips, and by what the game has set.</summary>
    private bool Leads(AnimationState from, AnimationState to)
    {
        if (from == to)
        {
            return true;
        }

        if (from.SeenBy == searches)
        {
            return false;
        }

        from.SeenBy = searches;
        if (!from.Loops && Find(from.Then) is { } then && Leads(then, to))
        {
            return true;
        }

        foreach (var way in transitions)
        {
            if (way.Leaves(from) && signals.IsSet(way.Trigger) && Leads(way.To, to))
            {
                return true;
            }
        }

        return false;
    }
}
