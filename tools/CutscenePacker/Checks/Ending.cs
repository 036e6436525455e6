/*
 * Checks what state a cutscene leaves behind. The final step has to be one of three kinds and one
 * that the story waits for; then the last step of each kind decides whether interface, characters,
 * fade and tint are back. A kind that never occurs raises no fault.
 */
namespace Pelorin.CutscenePacker.Checks;

/// <summary>In the end the clinic belongs to the player again.</summary>
internal static class Ending
{
    public static IEnumerable<Fault> FindFaults(Cutscene cutscene)
    {
        if (cutscene.Steps is not [.., { Data: { IsWaitingCmd: true } and (NewTaskCmdData or SetUICmdData { SetUI: true } or StartPuzzleCmdData) } last])
        {
            yield return cutscene.Fault(cutscene.Steps.Count > 0 ? cutscene.Steps[^1].Line : 1, "The last line is \"new tasks\", \"interface back\" or \"play level\".");
            yield break;
        }

        // Where a sequel follows without waiting for other cutscenes, the state may stay changed,
        // so the remaining checks don't apply.
        if (cutscene.Steps.Any(step => step.Data is TriggerCutsceneCMDData { CutsceneIds: [] }))
        {
            yield break;
        }

        if (Last<SetUICmdData>(cutscene) is { SetUI: false })
        {
            yield return cutscene.Fault(last.Line, "Nothing brings the interface back.");
        }

        if (Last<SetCharacterCmdData>(cutscene) is { SetCharacters: false })
        {
            yield return cutscene.Fault(last.Line, "Near the end, \"everybody home\" brings back those who didn't play.");
        }

        // Both kinds are searched together, since the later of the two decides.
        if (cutscene.Steps.LastOrDefault(step => step.Data is FadeInCmdData or FadeOutCmdData) is { Data: FadeOutCmdData } dark)
        {
            yield return cutscene.Fault(dark.Line, "It stays dark.");
        }

        if (Last<OverlayCmdData>(cutscene) is { } tint && !tint.ColorValueParsed.EndsWith(",0]"))
        {
            yield return cutscene.Fault(last.Line, "\"tint none\" brings the light of the day back.");
        }
    }

    private static T? Last<T>(Cutscene cutscene) where T : BaseCmdData => cutscene.Steps.Select(step => step.Data).OfType<T>().LastOrDefault();
}
