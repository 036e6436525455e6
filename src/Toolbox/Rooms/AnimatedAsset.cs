namespace Pelorin.Overworld;

/// <summary>A thing of the clinic that moves when something else asks it to.</summary>
public sealed class AnimatedAsset : Component
{
    public required string Id { get; init; }

    /// <param name="name">A trigger of its animations. A thing without any stands still.</param>
    public void PlayAnimation(string name) => Node.Get<AnimationMachine>()?.SetTrigger(name);
}
