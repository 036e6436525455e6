namespace Vostrel.Engine.Animations;

/// <summary>A way into a state, from one other or from any.</summary>
/// <param name="From">Where it begins; none for any state.</param>
/// <param name="To">Where it leads.</param>
/// <param name="Trigger">What opens it, and is used up by that.</param>
internal readonly record struct Transition(string? From, AnimationState To, string Trigger)
{
    public bool Leaves(AnimationState state) => From == null || From == state.Name;
}
