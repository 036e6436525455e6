using System.Collections;

namespace Assets.Scripts.Overworld.CutsceneCMDs;

/// <summary>
/// Somebody joins the conversation, changes the side or leaves it. Nothing that follows starts before the portrait is
/// there, whether the story waits for the rest or not.
/// </summary>
public sealed class MoveSpeakerCmd : BaseCmd<MoveSpeakerCmdData>
{
    private static Dialogue? CurrentDialogue => ServiceManager.GetService<DialogueService>().CurrentDialogue;

    public override void StartCmd() => ListService.Run(StartOnceLoaded(ListService.Run(LoadSpeaker())));

    protected override IEnumerator Play()
    {
        if (CurrentDialogue is not { } dialogue)
        {
            Report("nobody talks.");
            yield break;
        }

        var speaker = dialogue.SetupSpeakerFirstTime(Character);
        dialogue.SlidePersonIn(speaker, Data.Position);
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

    private void StartNow() => base.StartCmd();
}
