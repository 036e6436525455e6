/*
 * Checks how a dialogue writes its lines, takes taps and places its speakers. The constructor
 * opens dialogue 1 and waits until the service has it, so each test begins with an open dialogue
 * without lines or speakers. Say shows the first line of the story and Enter brings a speaker in.
 * Taps come in two ways: Game.Tap for one made by a player in time, and QueueTaps for those that
 * piled up while the machine was busy.
 */
namespace Pelorin.Tests.Story;

public sealed class DialogueTests
{
    private readonly PopupStage stage = new();
    private readonly Dialogue dialogue;

    public DialogueTests()
    {
        var service = StartedGame.Get<DialogueService>();
        service.Run(service.Begin(1, fadeSeconds: 0));
        // The dialogue appears only after some frames have been stepped, so it can't be taken
        // right after Run.
        stage.Game.StepUntil(() => service.CurrentDialogue != null);
        dialogue = service.CurrentDialogue!;
    }

    private static DialogueInterfaceService Interface => StartedGame.Get<DialogueInterfaceService>();

    /// <summary>
    /// Looked up anew at each use, so it belongs to the box as it is now. Name and left alignment
    /// together pick out the spoken text among the labels.
    /// </summary>
    private Label Line => Interface.BoxParent.GetAllInChildren<Label>().First(label => label.Node.Name == "text" && label.Alignment.X == 0);

    /// <summary>Letters come at the same speed however many frames there are.</summary>
    [Theory]
    [InlineData(1 / 30.0)]
    [InlineData(1 / 1000.0)]
    public void WritesAsFastOnEveryMachine(double frameSeconds)
    {
        Say();
        // Counting starts with the first visible letter, so the opening of the box doesn't go into
        // the speed.
        stage.Game.StepUntil(() => Line.VisibleLetters > 0);
        var start = Line.VisibleLetters;
        // A tenth of a second is 3 frames at 1/30 s and 100 at 1/1000 s. Rounding keeps a quotient
        // just below 3 from being cut to 2. Both must write 10 to 14 letters.
        stage.Game.Host.Step((int)Math.Round(0.1 / frameSeconds), frameSeconds);
        Assert.InRange(Line.VisibleLetters - start, 10, 14);
    }

    [Fact]
    public void TheFirstTapCompletesALineAndTheSecondEndsIt()
    {
        Say();
        stage.Game.StepSeconds(0.3);
        stage.Game.Tap();
        stage.Game.Tap(); // A double click only completes it.
        QueueTaps(2);
        stage.Game.Runtime.StepToNextPicture(0.8); // Nor do taps from while the machine was busy end it.
        // IsSpeakerTyping stays true after the last letter, until the player has ended the line.
        Assert.True(Line.VisibleLetters >= Line.LetterCount && dialogue.IsSpeakerTyping());

        // The pause sets the next tap apart from the earlier ones, so it counts as a new one and
        // ends the line.
        stage.Game.StepSeconds(0.25);
        stage.Game.Tap();
        stage.Game.StepSeconds(0.3);
        Assert.False(dialogue.IsSpeakerTyping());
    }

    /// <summary>Short lines write themselves between the two clicks.</summary>
    [Fact]
    public void ADoubleClickLeavesTheNextLineToBeRead()
    {
        Say();
        stage.Game.StepUntil(() => dialogue.IsWaitingForPlayer);
        stage.Game.Tap();
        dialogue.ShowText(CharacterId.Dog, textId: 2, closeSpeechBubbleAfterTextIsFinished: false, cutsceneId: 0);
        // The second line is complete after 0.15 s, so the tap below could end it unread. It has
        // to be ignored, while one 0.3 s later is taken.
        stage.Game.StepSeconds(0.15);
        Assert.True(Line.VisibleLetters >= Line.LetterCount);

        stage.Game.Tap();
        Assert.True(dialogue.IsSpeakerTyping());

        stage.Game.StepSeconds(0.3);
        stage.Game.Tap();
        Assert.False(dialogue.IsSpeakerTyping());
    }

    /// <summary>Taps that came while a machine was busy reach the game in frames that follow each other. They only complete the line.</summary>
    [Fact]
    public void TheNextLineIsSeenAfterOneThatWasTappedWhileItOpened()
    {
        dialogue.ShowText(CharacterId.RivodaCoat, textId: 1, closeSpeechBubbleAfterTextIsFinished: true, cutsceneId: 0);
        QueueTaps(2);
        // Ten frames of 5 ms spread the two queued taps over frames while the box is still
        // opening.
        stage.Game.Host.Step(frames: 10, frameSeconds: 0.005);
        stage.Game.StepSeconds(0.25);
        Assert.True(dialogue.IsSpeakerTyping());

        stage.Game.Tap();
        stage.Game.StepSeconds(0.5);
        Assert.False(dialogue.IsSpeakerTyping());

        Say();
        stage.Game.StepSeconds(0.5);
        // The line before closed its box. The new one must have brought it back to full view, and
        // not be caught by that closing.
        Assert.Equal(1, Line.Node.Parent!.Get<GroupAlpha>()!.Alpha);
    }

    /// <summary>One speaker has a side for himself; of two the first one makes room, and has it back in the end.</summary>
    [Fact]
    public void SpeakersShareASide()
    {
        var max = Enter(CharacterId.Max, SpeakerPosition.Left);
        var alone = max.Node.LocalPosition.X;
        var luise = Enter(CharacterId.Luise, SpeakerPosition.Left);
        // On the left the first speaker moves outward and the second stands further in, with the
        // old place between them.
        Assert.True(max.Node.LocalPosition.X < alone && alone < luise.Node.LocalPosition.X);

        Enter(CharacterId.Max, SpeakerPosition.Right);
        // Positions count from the middle, so the place on the right is the one on the left with
        // its sign turned.
        Assert.Equal(-alone, max.Node.LocalPosition.X, tolerance: 0.01);
        Enter(CharacterId.Max, SpeakerPosition.Outside);
        // Max comes back to Luise's side and has to share it. Only when she leaves does he get the
        // place for one again.
        Enter(CharacterId.Max, SpeakerPosition.Left);
        Enter(CharacterId.Luise, SpeakerPosition.Outside);
        Assert.Equal(alone, max.Node.LocalPosition.X, tolerance: 0.01);
    }

    /// <summary>They stand at its ends, also when the window changes its shape meanwhile.</summary>
    [Fact]
    public void SpeakersStandBehindTheBox()
    {
        var speakers = new[] { Enter(CharacterId.Max, SpeakerPosition.Left), Enter(CharacterId.Luise, SpeakerPosition.Right) };
        foreach (var (width, height) in new[] { (1920, 1080), (2560, 1080), (700, 700), (1080, 1920) })
        {
            stage.Game.Runtime.Screen.Resize(width, height);
            stage.Game.Host.Step();
            var box = Interface.BoxParent.WorldBounds;
            // The distance from the middle is measured in widths of the box, where 0.5 would be
            // its very edge. The same range has to hold for wide, square and tall windows.
            Assert.All(speakers, speaker => Assert.InRange(Math.Abs(speaker.Node.Position.X - box.Center.X) / box.Width, 0.2f, 0.33f));
        }
    }

    [Fact]
    public void Look()
    {
        Enter(CharacterId.Doerte, SpeakerPosition.Left).ShowAnimation("Excited");
        Enter(CharacterId.RivodaCoat, SpeakerPosition.Right).ShowAnimation("Surprise");
        Say();
        // After 1.5 s the speakers stand and the line has had time to be written, so the picture
        // shows the dialogue at rest.
        stage.Game.StepSeconds(1.5);
        stage.Look("dialogue");
    }

    private NPCImage Enter(CharacterId who, SpeakerPosition side)
    {
        var speaker = dialogue.SetupSpeakerFirstTime(who);
        dialogue.SlidePersonIn(speaker, side);
        // The slide is over after 0.4 s, so positions read afterwards are final. A speaker may
        // enter again from another side; the tests go on using the image from the first call.
        stage.Game.StepSeconds(0.4);
        return speaker;
    }

    private void QueueTaps(int count)
    {
        // The taps go into the input queue without a frame between them, so the game finds all of
        // them waiting when it next steps.
        var (queue, place) = (stage.Game.Runtime.Input.Queue, stage.Game.Runtime.Screen.Size / 2);
        for (; count > 0; count--)
        {
            queue.Press(PointerButton.Primary, place);
            queue.Release(PointerButton.Primary, place);
        }
    }

    /// <summary>The first line of the story.</summary>
    private void Say() => dialogue.ShowText(CharacterId.RivodaCoat, textId: 1, closeSpeechBubbleAfterTextIsFinished: false, cutsceneId: 0);
}
