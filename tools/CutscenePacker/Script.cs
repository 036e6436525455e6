/*
 * Reads the directions of one cutscene in order and turns each into a Step. A line is tried as
 * speech first, then as a message, then as a phrase from Stage or, if it begins with a character,
 * from Actors. Counters for dialogues, lines and messages run along and yield both the ids in the
 * commands and the keys of the texts, so the order of reading matters. CloseBoxes comes last
 * because it needs to know who speaks next.
 */
using System.Text.RegularExpressions;

namespace Pelorin.CutscenePacker;

/// <summary>Turns the lines of a cutscene into commands, and numbers what is said.</summary>
internal sealed partial class Script(int cutscene, CutsceneText file, Clinic clinic)
{
    private const float MessageSeconds = 1.5f;

    private readonly List<Step> steps = [];
    private readonly Dictionary<string, string> texts = [];
    private int dialogue;
    private int line;
    private int message;

    public IReadOnlyList<Step> Steps => steps;

    /// <summary>What is said and shown, by its key.</summary>
    public IReadOnlyDictionary<string, string> Texts => texts;

    public void Read()
    {
        foreach (var (_, number, text) in file.Directions)
        {
            // A leading "&" makes the command one that is not waited for; TriggerCutsceneCMD is
            // not waited for in either case.
            var goesOn = text.StartsWith('&');
            var (name, data) = Read(number, text.TrimStart('&', ' '));
            steps.Add(new(number, name, data with { IsWaitingCmd = !goesOn && name != nameof(TriggerCutsceneCMD) }));
        }

        CloseBoxes();
    }

    private (string Name, BaseCmdData Data) Read(int number, string text)
    {
        // The pattern alone is not enough, since "message: text" fits it too; the first word must
        // also name a character, here with exact case.
        if (Speech().Match(text) is { Success: true } speech && Enum.TryParse<CharacterId>(speech.Groups["who"].Value, out var speaker))
        {
            return (nameof(ShowTextCMD), ReadSpeech(speaker, new(file.Path, number, speech.Groups["how"].Value), speech.Groups["text"].Value));
        }

        // Split stops at the first colon, so the shown text may contain more. "message for 2:
        // Hello" leaves "for 2" to be read as Words.
        if (text.StartsWith("message") && text.Split(':', 2) is [var how, var shown])
        {
            return (nameof(ShowMessageCMD), ReadMessage(new(file.Path, number, how["message".Length..]), shown.Trim()));
        }

        var words = new Words(file.Path, number, text);
        var who = words.ChoiceOrNone<CharacterId>();
        var (name, data) = (who == null ? Stage.Directions : Actors.Actions).Read(words, clinic);
        words.End();
        // Only the script knows how many dialogues came before, so the id is filled in here and
        // not by the vocabulary.
        return (name, data switch
        {
            StartDialogueCmdData start => start with { DialogueId = BeginDialogue() },
            _ => who is { } actor ? data with { Character = actor } : data,
        });
    }

    private int BeginDialogue()
    {
        // Lines count from 1 within each dialogue, so the second line of dialogue 3 in cutscene 7
        // has a key that begins with C7_D3_T2. Messages count through the whole cutscene.
        line = 0;
        return ++dialogue;
    }

    private ShowTextCmdData ReadSpeech(CharacterId who, Words how, string text)
    {
        texts[$"C{cutscene}_D{dialogue}_T{++line}_S{who}"] = text;
        var face = how.AtEnd ? "" : $"{how.Choice<NPCAnimationTrigger>()}";
        how.End();
        return new() { Character = who, TextId = line, AnimationTriggerName = face };
    }

    private ShowMessageCmdData ReadMessage(Words how, string text)
    {
        texts[$"C{cutscene}_M{++message}"] = text;
        var effect = how.ChoiceOrNone<ShowMessageCmdTextEffect>() ?? default;
        var seconds = how.TryAll("for") ? how.Number("a number of seconds") : MessageSeconds;
        how.End();
        return new() { MessageId = message, TextEffect = effect, WaitTime = seconds };
    }

    /// <summary>The box has to close before somebody else speaks, since the name is read when it opens.</summary>
    private void CloseBoxes()
    {
        ShowTextCmdData? next = null;
        // Going backwards, next is the speech that follows. For speakers A, A, B the flags become
        // false, true, true: the last has no successor, and the second A is followed by somebody
        // else. Commands in between do not matter, except the end of a dialogue, which closes the
        // box even if the same character speaks again.
        for (var i = steps.Count - 1; i >= 0; i--)
        {
            if (steps[i].Data is ShowTextCmdData speech)
            {
                steps[i] = steps[i] with { Data = speech with { CloseSpeechBubbleAfterTextIsFinished = next?.Character != speech.Character } };
                next = speech;
            }
            else if (steps[i].Data is EndDialogueCmdData)
            {
                next = null;
            }
        }
    }

    [GeneratedRegex(@"^(?<who>\w+)(?<how>( \w+)?): (?<text>.+)$")]
    private static partial Regex Speech();
}
