namespace Vostrel.Engine.Animations;

public sealed partial class AnimationMachine
{
    private readonly List<AnimationState> states = [];
    private readonly List<Transition> transitions = [];

    /// <summary>The first one added is where the machine begins. The ways into a state are named right after it.</summary>
    /// <param name="name">What the game calls it.</param>
    /// <param name="clip">What it plays; without one, everything stands as it was before.</param>
    /// <param name="then">The state that follows when the clip has ended; without one, the last pose stays.</param>
    public AnimationMachine AddState(string name, Clip? clip = null, string? then = null)
    {
        states.Add(new(name, clip, then));
        if (state == null && IsActive)
        {
            Enter(states[0]);
        }

        return this;
    }

    /// <summary>A trigger starts the state that was added last: one of the same name where none is given.</summary>
    public AnimationMachine OnTrigger(string? trigger = null, string? from = null)
    {
        transitions.Add(new(from, states[^1], trigger ?? states[^1].Name));
        return this;
    }

    private bool Knows(string trigger)
    {
        foreach (var way in transitions)
        {
            if (way.Trigger == trigger)
            {
                return true;
            }
        }

        return false;
    }
}
