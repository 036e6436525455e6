namespace Pelorin.Overworld.Dialogues.UInterface;

/// <summary>Writes one line after the other. The first tap completes a line, the second one dismisses it.</summary>
public sealed partial class DialogueBox : Component, IUpdating
{
    /// <summary>For each step of the speed.</summary>
    private const float LettersPerSecond = 60;

    private const float OpenSeconds = 0.2f;
    private const float CloseSeconds = 0.15f;
    private const float LeaveSeconds = 0.25f;

    /// <summary>Nobody has read a line so soon after it is complete: the tap was to complete it, or the second of a double click.</summary>
    private const double SecondsToNotice = 0.25;

    private NPCImage? speaker;
    private bool closesAfterLine;
    private bool hasLine;
    private bool isTyping;
    private float typed;
    private double completeAt;

    public bool IsCurrentlyClosed { get; private set; } = true;

    /// <summary>The line was dismissed, and the box has closed if it was to.</summary>
    public bool UserClicked { get; private set; }

    /// <summary>The line is complete, and the player has seen it.</summary>
    public bool IsWaitingForPlayer => hasLine && !isTyping && Clock.SeenNow - completeAt >= SecondsToNotice;

    private static DialogueInterfaceService Interface => ServiceManager.GetService<DialogueInterfaceService>();

    public void ShowText(CharacterId speakerId, NPCImage? portrait, string text, bool closeSpeechBubbleAfterTextIsFinished)
    {
        ServiceManager.GetService<PLAudioService>().Play(SoundEnum.ConversationWrite, SoundBus.UI, volume: 1, PitchState.Cents);
        speaker = portrait;
        closesAfterLine = closeSpeechBubbleAfterTextIsFinished;
        (UserClicked, hasLine, isTyping, typed) = (false, true, true, 0);
        dialogueText.Text = text;
        dialogueText.VisibleLetters = 0;
        goOn.Active = false;
        if (IsCurrentlyClosed)
        {
            header.Setup(speakerId, portrait);
            Open();
        }
    }

    void IUpdating.Update()
    {
        if (!isTyping || IsCurrentlyClosed)
        {
            return;
        }

        speaker?.Talk(true);
        typed += Clock.Delta * LettersPerSecond * ServiceManager.GetService<DialogueService>().CharactersPerFrame;
        dialogueText.VisibleLetters = (int)typed;
        if (typed >= dialogueText.LetterCount)
        {
            FinishLine();
            goOn.Active = true;
        }
    }

    /// <summary>Goes together with the last speakers, who stand behind it.</summary>
    public void Leave()
    {
        (hasLine, isTyping) = (false, false);
        speaker?.Talk(false);
        Node.FadeTo(0, LeaveSeconds).SetEase(Ease.InQuad).AddComplete(Node.Destroy);
    }

    protected override void Created()
    {
        Interface.OnUserClick += UserClickedInterface;
        Node.FadeTo(1, OpenSeconds);
    }

    protected override void Destroyed() => ServiceManager.FindService<DialogueInterfaceService>()?.OnUserClick -= UserClickedInterface;

    private void UserClickedInterface()
    {
        if (isTyping)
        {
            FinishLine();
            return;
        }

        if (!IsWaitingForPlayer)
        {
            return;
        }

        hasLine = false;
        if (closesAfterLine)
        {
            Close();
        }
        else
        {
            UserClicked = true;
        }
    }

    private void FinishLine()
    {
        isTyping = false;
        completeAt = Clock.SeenNow;
        dialogueText.VisibleLetters = int.MaxValue;
        speaker?.Talk(false);
    }

    private void Open()
    {
        Runtime.Tweens.KillAll(line);
        line.LocalScale = new(0.8f);
        line.ScaleTo(1, OpenSeconds).SetEase(Ease.OutBack).AddComplete(() => IsCurrentlyClosed = false);
        line.FadeTo(1, OpenSeconds / 2);
    }

    /// <summary>Maybe while it still opens.</summary>
    private void Close()
    {
        Runtime.Tweens.KillAll(line);
        line.ScaleTo(0.9f, CloseSeconds).SetEase(Ease.InQuad);
        line.FadeTo(0, CloseSeconds).AddComplete(() => IsCurrentlyClosed = UserClicked = true);
    }
}
