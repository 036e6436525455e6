/*
 * Checks how mouse and finger input turns into calls on an input mode. NotingMode writes the calls
 * it gets into the shared notes, and a test compares them, in order, with one line of text. The
 * mouse goes through an InputModule that the host runs, while the finger test drives a MobileInput
 * by hand through Do. TakeNotes empties the list, so a comparison covers what happened since the
 * last one.
 */
namespace Pelorin.Tests.Framework.Input;

public sealed class InputModuleTests
{
    private readonly HeadlessHost host = new();
    private readonly List<string> notes = [];

    private InputQueue Queue => host.Runtime.Input.Queue;

    [Fact]
    public void TheMouseClicksDragsAndZooms()
    {
        StartModule();

        // Ten units of movement still make a click, but holding for 0.6 seconds, as next, does
        // not.
        Press(100);
        Release(110);
        Assert.Equal("press, click, release 110", TakeNotes());

        Press(100);
        host.StepSeconds(0.6);
        Release(110);
        Assert.Equal("press, release 110", TakeNotes());

        Press(100);
        // Fifteen units from the press are not yet a drag and leave no note; 25 are, and from then
        // on moves are passed on. A drag ends without a click.
        MoveTo(115);
        MoveTo(125);
        MoveTo(130);
        Release(130);
        Assert.Equal("press, move 125, move 130, release 130", TakeNotes());

        // The secondary button turns the view: 100 units sideways give a rotation of 20, with no
        // press noted.
        Press(100, PointerButton.Secondary);
        MoveTo(200);
        Release(200, PointerButton.Secondary);
        Assert.Equal("zoom 0, rotate 20, release 200", TakeNotes());

        // The wheel moves no pointer, so the release names the last mouse position, 200.
        Queue.TurnWheel(new(0, 1));
        host.Step(2);
        Assert.Equal("zoom 100, release 200", TakeNotes());
    }

    [Fact]
    public void FingersTapDragPinchAndTurn()
    {
        var input = new MobileInput { Listener = new NotingMode("", notes) };

        // On fingers the click follows the release, whereas the mouse reports it before.
        Do(input, () => Queue.PutFingerDown(1, new(100, 0)));
        Do(input, () => Queue.LiftFinger(1, new(100, 0)));
        Assert.Equal("press, release 100, click", TakeNotes());

        Do(input, () => Queue.PutFingerDown(1, new(100, 0)));
        Do(input, () => Queue.MoveFinger(1, new(130, 0)));
        Do(input, () => Queue.LiftFinger(1, new(130, 0)));
        Assert.Equal("press, move 130, release 130", TakeNotes());

        Do(input, () => Queue.PutFingerDown(1, new(200, 98)));
        notes.Clear();
        Do(input, () => Queue.PutFingerDown(2, new(300, 100)));
        // Seen from the first finger, the second goes from (100, 2) to (100, -2): the distance
        // stays equal and the angle changes by about -2.3 degrees. Going on to (200, 0) turns it
        // back by about 1.1 degrees and adds about 100 to the distance, noted as zoom 10.
        Do(input, () => Queue.MoveFinger(2, new(300, 96)));
        Do(input, () => Queue.MoveFinger(2, new(400, 98)));
        Assert.Equal("zoom 0, rotate -2, zoom 10, rotate 1", TakeNotes());

        // With two fingers already down, neither the touch nor the movement of a third may be
        // noted.
        Do(input, () => Queue.PutFingerDown(3, new(500, 500)));
        Do(input, () => Queue.MoveFinger(3, new(600, 500)));
        Assert.Equal("", TakeNotes());
    }

    [Fact]
    public void OnlyTheCurrentModeHearsOfThePlayerAndThePausedOneComesBack()
    {
        var module = StartModule("first");
        var second = new NotingMode("second", notes);

        module.StartMode(second, pausePrevious: true);
        // Even unpaused by hand, the previous mode must not hear the press, as it isn't the
        // current one.
        module.PreviousInputMode!.Paused = false;
        Press(100);
        // Brings back "first", which then gets the release of a press that "second" had received.
        // The later call ends "first" too, so the last press is noted by nobody.
        module.ContinuePreviousMode();
        Release(100);
        module.ContinuePreviousMode();
        Press(100);

        Assert.Equal(
            "first pause, second start, second press, second end, first continue, first click, first release 100, first end",
            TakeNotes());
    }

    private InputModule StartModule(string modeName = "")
    {
        var module = new Node().Spawn().Add<InputModule>();
        module.StartMode(new NotingMode(modeName, notes), pausePrevious: false);
        // Drops the note of the mode's own start, so tests begin with an empty list.
        notes.Clear();
        return module;
    }

    /// <summary>
    /// The order matters: the gesture is queued, the host's step takes it in, and Update then reads
    /// the result. This input belongs to no node here, so nothing else updates it.
    /// </summary>
    private void Do(Vostrel.Modules.Input.Input input, Action gesture)
    {
        gesture();
        host.Step();
        input.Update();
    }

    private void Press(float x, PointerButton button = PointerButton.Primary) => host.Press(new(x, 0), button);

    private void MoveTo(float x) => host.Move(new(x, 0));

    private void Release(float x, PointerButton button = PointerButton.Primary) => host.Release(new(x, 0), button);

    private string TakeNotes()
    {
        var text = string.Join(", ", notes);
        notes.Clear();
        return text;
    }
}
