/*
 * Follows the steps with one variable: speakers is null outside a dialogue and holds, inside one,
 * the characters that a step has moved. The cases are tried from top to bottom, so the later ones
 * rely on what the earlier ones have ruled out. The length of the texts is checked afterwards, on
 * its own.
 */
namespace Pelorin.CutscenePacker.Checks;

/// <summary>Dialogues have a beginning and an end, and only those speak who have entered.</summary>
internal static class Dialogues
{
    /// <summary>Four lines of the speech box.</summary>
    private const int LongestSpeech = 130;

    public static IEnumerable<Fault> FindFaults(Cutscene cutscene)
    {
        HashSet<CharacterId>? speakers = null;
        foreach (var step in cutscene.Steps)
        {
            switch (step.Data)
            {
                case StartDialogueCmdData when speakers is not null:
                    yield return cutscene.Fault(step.Line, "The dialogue before this one has no end.");
                    break;
                // Comes before the cases that change speakers, so the state stays as it was: a
                // start that isn't waited for opens no dialogue.
                case StartDialogueCmdData or EndDialogueCmdData when !step.Data.IsWaitingCmd:
                    yield return cutscene.Fault(step.Line, "The story has to wait for this: no \"&\".");
                    break;
                case StartDialogueCmdData:
                    speakers = [];
                    break;
                case EndDialogueCmdData when speakers is not null:
                    speakers = null;
                    break;
                case EndDialogueCmdData or MoveSpeakerCmdData or ShowTextCmdData or Play2dAnimationCmdData when speakers is null:
                    yield return cutscene.Fault(step.Line, "There is no dialogue here. One begins with \"dialogue\".");
                    break;
                case MoveSpeakerCmdData data:
                    speakers!.Add(data.Character);
                    break;
                // speakers can't be null here, because the case for steps outside a dialogue has
                // already taken these types.
                case ShowTextCmdData or Play2dAnimationCmdData when !speakers!.Contains(step.Data.Character):
                    yield return cutscene.Fault(step.Line, $"{step.Data.Character} hasn't entered the dialogue yet.");
                    break;
            }
        }

        if (speakers is not null)
        {
            // A dialogue can only be open if there was a step, so the last one exists.
            yield return cutscene.Fault(cutscene.Steps[^1].Line, "The dialogue has no end.");
        }

        foreach (var (_, text) in cutscene.Texts.Where(text => text.Value.Length > LongestSpeech))
        {
            yield return cutscene.Fault(cutscene.File.Directions.FirstOrDefault(direction => direction.Text.EndsWith(text))?.Number ?? 1, $"No more than {LongestSpeech} letters fit the speech box.");
        }
    }
}
