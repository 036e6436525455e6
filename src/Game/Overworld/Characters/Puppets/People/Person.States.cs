/*
 * Registers every state of a person with the clip that belongs to it and a trigger. States whose
 * clip loops have no successor and last until another trigger; those that play once name Idle as
 * the next. Stand, Walk and Run depend on whether something is carried, so Live later replaces
 * their clips, but not their states.
 */
namespace Pelorin.Overworld;

internal sealed partial class Person
{
    private const string Idle = CharacterStates.Idle;

    /// <summary>
    /// Keeps puppet and manner before building any clip, because Walk and Run read both and would
    /// fail on null.
    /// </summary>
    public override void AddStates(Puppet puppet, Manner manner)
    {
        (this.puppet, this.manner) = (puppet, manner);
        // The two other idle states are named by replacing the last character of Idle with 2 or 3,
        // so that name has to end in a single character as its number.
        puppet.Animations
            .AddState(Idle, Stand()).OnTrigger()
            .AddState(Idle[..^1] + 2, LookAround(), Idle).OnTrigger()
            .AddState(Idle[..^1] + 3, DoAsUsual(puppet), Idle).OnTrigger()
            .AddState(CharacterStates.Walk, Walk()).OnTrigger()
            .AddState(CharacterStates.Run, Run()).OnTrigger()
            .AddState(CharacterStates.Talk, Talk()).OnTrigger()
            .AddState(CharacterStates.Wave, Wave(), Idle).OnTrigger()
            .AddState(CharacterStates.Cheer, Cheer(puppet), Idle).OnTrigger()
            .AddState(CharacterStates.Sad, FeelSad(), Idle).OnTrigger()
            .AddState(CharacterStates.Think, Think(), Idle).OnTrigger()
            .AddState(CharacterStates.Point, Point(), Idle).OnTrigger()
            .AddState(CharacterStates.Nod, Nod(), Idle).OnTrigger()
            .AddState(CharacterStates.ShakeHead, ShakeHead(), Idle).OnTrigger()
            .AddState(CharacterStates.Laugh, Laugh(), Idle).OnTrigger()
            .AddState(CharacterStates.Surprise, BeSurprised(), Idle).OnTrigger()
            .AddState(CharacterStates.Hammer, Hammer(puppet), Idle).OnTrigger()
            .AddState(CharacterStates.Pour, Pour(puppet), Idle).OnTrigger()
            .AddState(CharacterStates.PickUp, PickUp(), Idle).OnTrigger()
            .AddState(CharacterStates.Carry, Carry()).OnTrigger()
            .AddState(CharacterStates.Pet, Pet(), Idle).OnTrigger()
            .AddState(CharacterStates.Sit, Sit()).OnTrigger()
            .AddState(CharacterStates.Sleep, Sleep()).OnTrigger();
    }

    private Clip Stand()
    {
        // The trunk grows by 1.6 percent and shrinks again twice in 5 seconds, as if breathing.
        var clip = new Clip(5).Loop()
            .Scale(trunk, (0, 1), (1.1f, 1.016f), (2.5f, 1), (3.6f, 1.016f), (5, 1))
            .Rotation(trunk, (0, 0), (1.2f, 1.6f), (2.4f, 1.2f), (3.7f, -1.2f), (5, 0))
            .Rotation(head, (0, 0), (1.4f, -3.5f), (2.6f, -3), (3.6f, 3.5f), (4.4f, 3), (5, 0));
        // The swing of the arms belongs to the second branch alone, since Hold sets keys for the
        // same joints.
        return carries ? Hold(clip) : clip
            .Rotation(near.Upper, (0, 0), (1.3f, -4), (3.7f, 2), (5, 0))
            .Rotation(far.Upper, (0, 0), (1.5f, 4), (3.9f, -1), (5, 0));
    }
}
