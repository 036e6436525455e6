namespace Pelorin.Overworld.Dialogues;

/// <summary>A conversation: who takes part, where they stand, and the box in which their lines appear.</summary>
public sealed class Dialogue : Component
{
    /// <summary>In the order in which they came.</summary>
    private readonly List<NPCImage> speakers = [];

    private DialogueBox? dialogueBox;

    /// <summary>Part of the keys of all its lines.</summary>
    public required int Id { get; init; }

    private static DialogueInterfaceService Interface => ServiceManager.GetService<DialogueInterfaceService>();

    public NPCImage? FindSpeaker(CharacterId id) => speakers.Find(speaker => speaker.OwnId == id);

    /// <summary>Makes sure that there is a portrait. It waits out of sight.</summary>
    public NPCImage SetupSpeakerFirstTime(CharacterId speakerId)
    {
        if (FindSpeaker(speakerId) is { } known)
        {
            return known;
        }

        OpenBox();
        var speaker = NPCImage.Build(speakerId, Interface.CharacterParent);
        speakers.Add(speaker);
        return speaker;
    }

    /// <summary>
    /// One speaker of a side has it for himself. When a second one comes the first makes room, and has it back when the
    /// second one goes.
    /// </summary>
    public void SlidePersonIn(NPCImage speaker, SpeakerPosition newPosition)
    {
        if (newPosition == SpeakerPosition.Outside)
        {
            SpeakerOn(speaker.OwnPosition, speaker)?.SlideTo(SpeakerPlace.Single);
            speaker.SlideTo(SpeakerPlace.OutOfView);
            speaker.OwnPosition = SpeakerPosition.Outside;
            return;
        }

        var isShared = SpeakerOn(newPosition) != null;
        SpeakerOn(newPosition, speaker)?.SlideTo(SpeakerPlace.First);
        speaker.OwnPosition = newPosition;
        speaker.SlideTo(isShared ? SpeakerPlace.Second : SpeakerPlace.Single);
    }

    /// <param name="speakerId">Who says it.</param>
    /// <param name="textId">Counted in this dialogue.</param>
    /// <param name="closeSpeechBubbleAfterTextIsFinished">The box leaves with the line.</param>
    /// <param name="cutsceneId">The texts are sorted by it.</param>
    public void ShowText(CharacterId speakerId, int textId, bool closeSpeechBubbleAfterTextIsFinished, int cutsceneId)
    {
        OpenBox().ShowText(
            speakerId,
            FindSpeaker(speakerId),
            LocaUtilities.GetTranslation($"C{cutsceneId}_D{Id}_T{textId}_S{speakerId}"),
            closeSpeechBubbleAfterTextIsFinished);
    }

    /// <summary>A line stands there, complete.</summary>
    public bool IsWaitingForPlayer => dialogueBox is { IsWaitingForPlayer: true };

    /// <summary>The player has not dismissed the line yet.</summary>
    public bool IsSpeakerTyping() => dialogueBox is { UserClicked: false };

    /// <summary>Whoever is in sight slides out, and goes on doing so when the dialogue is gone.</summary>
    public void RemoveAllSpeakers()
    {
        foreach (var speaker in speakers)
        {
            speaker.Leave();
        }

        speakers.Clear();
        dialogueBox?.Leave();
        dialogueBox = null;
    }

    private DialogueBox OpenBox() => dialogueBox ??= DialogueBox.Build(Interface.BoxParent);

    private NPCImage? SpeakerOn(SpeakerPosition side, NPCImage? except = null) => side == SpeakerPosition.Outside
        ? null
        : speakers.Find(speaker => speaker != except && speaker.OwnPosition == side);
}
