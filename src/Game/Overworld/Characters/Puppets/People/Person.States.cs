using Vostrel.Engine.Animations;

namespace Pelorin.Overworld;

internal sealed partial class Person
{
    private const string Idle = CharacterStates.Idle;

    public override void AddStates(Puppet puppet, Manner manner)
    {
        puppet.Animations
            .AddState(Idle, Stand()).OnTrigger()
            .AddState(Idle[..^1] + 2, LookAround(), Idle).OnTrigger()
            .AddState(Idle[..^1] + 3, StretchArms(), Idle).OnTrigger()
            .AddState(CharacterStates.Walk, Walk(manner.Walking, puppet)).OnTrigger()
            .AddState(CharacterStates.Run, Run(manner.Running, puppet)).OnTrigger()
            .AddState(CharacterStates.Talk, Talk()).OnTrigger()
            .AddState(CharacterStates.Wave, Wave(), Idle).OnTrigger()
            .AddState(CharacterStates.Cheer, Cheer(puppet), Idle).OnTrigger()
            .AddState(CharacterStates.Sad, FeelSad(), Idle).OnTrigger()
            .AddState(CharacterStates.Think, Think(), Idle).OnTrigger()
            .AddState(CharacterStates.Point, Point(), Idle).OnTrigger()
            .AddState(CharacterStates.PickUp, PickUp(), Idle).OnTrigger()
            .AddState(CharacterStates.Carry, Carry()).OnTrigger()
            .AddState(CharacterStates.Pet, Pet(), Idle).OnTrigger()
            .AddState(CharacterStates.Sit, Sit()).OnTrigger()
            .AddState(CharacterStates.Sleep, Sleep()).OnTrigger();
    }

    private Clip Stand() => new Clip(5).Loop()
        .Rotation(trunk, (0, 0), (2.2f, 0.8f), (5, 0))
        .Rotation(head, (0, 0), (1.2f, -2), (2.6f, -2), (3.4f, 2.5f), (4.4f, 2.5f), (5, 0))
        .Rotation(near.Upper, (0, 0), (2.4f, -2), (5, 0))
        .Rotation(far.Upper, (0, 0), (2.7f, 2.5f), (5, 0));
}
