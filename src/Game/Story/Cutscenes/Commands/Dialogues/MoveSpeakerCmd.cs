using System.Collections;

namespace Assets.Scripts.Overworld.CutsceneCMDs;

/// <summary>
/// Somebody joins the conversation, changes the side or leaves it. Nothing that follows starts before the portrait is
/// there, whether the story waits for the rest or not.
/// </summary>
public sealed class MoveSpeakerCmd : BaseCmd<MoveSpeakerCmdData>
{
    private NPCImage? speaker;

    private static Dialogue? CurrentDialogue => ServiceManager.GetService<DialogueService>().CurrentDialogue;

    public override void StartCmd() => ListService.Run(StartOnceLoaded(ListService.Run(LoadSpeaker())));

    protected override IEnumerator Play()
    {
        if (speaker == null)
        {
            Report("nobody talks.");
        }

        while (speaker is { IsAlive: true, IsMoving: true })
        {
            yield return null;
        }
    }

    private IEnumerator LoadSpeaker()
    {
        if (CurrentDialogue is not { } dialogue || dialogue.FindSpeaker(Character) != null)
        {
            yield break;
        }

        var isThere = false;
        Cast.ReadPictures(Character, forPortrait: true, () =>
        {
            isThere = true;
            if (dialogue.IsAlive && ServiceManager.HasService<DialogueService>())
            {
                dialogue.SetupSpeakerFirstTime(Character);
            }
        });
        while (!isThere)
        {
            yield return null;
        }
    }

    private IEnumerator StartOnceLoaded(Routine loading)
    {
        while (loading.IsRunning)
        {
            yield return null;
        }

        StartNow();
    }

    /// <summary>On the way first: what follows may be a line, which looks for the side that it comes from.</summary>
    private void StartNow()
    {
        try
        {
            speaker = CurrentDialogue?.SetupSpeakerFirstTime(Character);
            if (speaker != null)
            {
                CurrentDialogue!.SlidePersonIn(speaker, Data.Position);
            }
        }
        finally
        {
            // The story goes on, whoever that was.
            base.StartCmd();
        }
    }
}
