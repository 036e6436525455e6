namespace Vostrel.Engine.Animations;

/// <summary>A way into a state, from one other or from any.</summary>
/// <param name="From">Where it begins; none for any state.</param>
/// <param name="To">Where it leads.</param>
/// <param name="Signal">The trigger or value that opens it.</param>
/// <param name="Test">For a value: whether it opens the way. A trigger has none and is used up.</param>
internal readonly record struct Transition(string? From, AnimationState To, string Signal, Predicate<int>? Test)
{
    public bool IsTrigger => Test == null;

    public bool Leaves(AnimationState state) =>
        From == null ? IsTrigger || state != To : From == state.Name;
}
