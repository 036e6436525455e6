/*
 * Checks the story as a graph: cutscenes lead to others by Unlocks and Sequels, and waysTo turns
 * these links round to tell from where each is reached. The ids are checked first, because the
 * rest relies on them being the places in the list. Last comes a check of how the first cutscene
 * opens.
 */
namespace Pelorin.CutscenePacker.Checks;

/// <summary>The player gets to each cutscene, once, in one way.</summary>
internal static class Order
{
    /// <summary>The interface announces no more at once.</summary>
    private const int MostNewTasks = 3;

    private const float SecondsBehindLoadingScreen = 1;

    public static IEnumerable<Fault> FindFaults(IReadOnlyList<Cutscene> story)
    {
        for (var id = 0; id < story.Count; id++)
        {
            if (story[id].Id != id)
            {
                yield return story[id].Fault(1, $"Cutscenes are counted from 0, without gaps. Here {id} is next.");
                yield break;
            }
        }

        var waysTo = story.SelectMany(cutscene => cutscene.Unlocks.Concat(cutscene.Sequels).Select(id => (From: cutscene, To: id))).ToLookup(way => way.To, way => way.From);
        foreach (var cutscene in story)
        {
            if (cutscene.Unlocks.Count > MostNewTasks)
            {
                yield return cutscene.Fault(cutscene.File.LineOf("unlocks"), $"More than {MostNewTasks} new tasks at once can't be announced.");
            }

            // 0 stands for nothing found: the search only accepts ids from story.Count up, which
            // is at least 1 here. Only the first missing one is reported.
            if (cutscene.Unlocks.Concat(cutscene.Sequels).FirstOrDefault(id => id >= story.Count) is > 0 and var missing)
            {
                // A sequel is reported at its own step, an unlocked id at the line "unlocks".
                var sequel = cutscene.Steps.FirstOrDefault(step => step.Data is TriggerCutsceneCMDData { CutsceneId: var id } && id == missing);
                yield return cutscene.Fault(sequel?.Line ?? cutscene.File.LineOf("unlocks"), $"There is no cutscene {missing}.");
            }

            // Cutscene 0 must have no way to it. Others need a single way from another cutscene,
            // or several that all wait for each other: if 4 and 5 both go on with 6, each needs 4
            // and 5 in its CutsceneIds.
            if (cutscene.Id == 0 ? waysTo[0].Any() : !IsOneWay([.. waysTo[cutscene.Id]], cutscene.Id))
            {
                yield return cutscene.Fault(1, cutscene.Id switch
                {
                    0 => "The story begins here: nothing leads to it.",
                    var id when waysTo[id].Any(way => way != cutscene) => "One cutscene unlocks it or goes on with it, and only one.",
                    var id => $"No way leads here: the cutscene before it needs a line \"unlocks {id}\".",
                });
            }
        }

        // The first step that doesn't set the stage has to be a wait of 1 second or more. A
        // cutscene without such a step is a fault too; an empty story isn't.
        if (story is [var first, ..]
            && first.Steps.FirstOrDefault(step => !SetsStage(step.Data))?.Data is not WaitCmdData { WaitTime: >= SecondsBehindLoadingScreen })
        {
            yield return first.Fault(1, "It begins behind the loading screen: \"wait 1\" comes before all that players should see.");
        }
    }

    /// <summary>Who stands where when the loading screen goes.</summary>
    private static bool SetsStage(BaseCmdData data) =>
        data is SetCharacterCmdData or SetPositionCmdData or SetDirectionCmdData or HideCharacterCmdData or SetUICmdData;

    /// <summary>Several cutscenes may go on with the same one where each waits for all the others: only the last one does.</summary>
    private static bool IsOneWay(IReadOnlyList<Cutscene> ways, int id) => ways is [var only] ? only.Id != id : ways.Count > 1 && ways.All(way =>
        way.Steps.Select(step => step.Data).OfType<TriggerCutsceneCMDData>().Any(data =>
            data.CutsceneId == id && ways.All(other => data.CutsceneIds.Contains(other.Id))));
}
