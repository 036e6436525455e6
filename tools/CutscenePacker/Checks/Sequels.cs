namespace Pelorin.CutscenePacker.Checks;

/// <summary>
/// Where one cutscene goes on with another, the last fade-in of the first and the first fade-out of the second are left
/// out, so that both look like one.
/// </summary>
internal static class Sequels
{
    public static IEnumerable<Fault> FindFaults(IReadOnlyList<Cutscene> story)
    {
        foreach (var cutscene in story)
        {
            foreach (var (index, step) in cutscene.Steps.Index().Where(step => step.Item.Data is TriggerCutsceneCMDData))
            {
                if (!cutscene.Steps.Skip(index).Any(later => later.Data.IsWaitingCmd))
                {
                    yield return cutscene.Fault(step.Line, "A line that the story waits for has to follow.");
                }

                var next = story.FirstOrDefault(other => other.Id == ((TriggerCutsceneCMDData)step.Data).CutsceneId);
                if (next is not null && next.Steps.Any(other => other.Data is FadeOutCmdData) != cutscene.Steps.Any(other => other.Data is FadeInCmdData))
                {
                    yield return cutscene.Fault(step.Line, $"Either this cutscene ends with a \"from black\" and number {next.Id} begins with a \"to black\", or neither.");
                }
            }
        }
    }
}
