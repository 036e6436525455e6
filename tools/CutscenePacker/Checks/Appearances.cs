/*
 * Walks through the steps once, in order, and remembers who has been given a position; the actions
 * listed here are a fault before that. Positions count only after the step that sends the others
 * away.
 */
namespace Pelorin.CutscenePacker.Checks;

/// <summary>Nobody acts who isn't there.</summary>
internal static class Appearances
{
    public static IEnumerable<Fault> FindFaults(Cutscene cutscene)
    {
        var isSet = false;
        var placed = new HashSet<CharacterId>();
        foreach (var step in cutscene.Steps)
        {
            switch (step.Data)
            {
                case SetCharacterCmdData { SetCharacters: false }:
                    isSet = true;
                    break;
                case SetPositionCmdData when !isSet:
                    yield return cutscene.Fault(step.Line, "Before anyone appears, \"actors only\" sends all others away.");
                    // Ends here, since no position would be recorded and later steps would raise
                    // faults that only follow from this one.
                    yield break;
                case SetPositionCmdData data:
                    placed.Add(data.Character);
                    break;
                case MoveCharacterCmdData or SetDirectionCmdData or TurnDirectionCmdData or PlayAnimation3dCmdData or AttachAssetCmdData or PlayCharacterEffectCmdData
                    when !placed.Contains(step.Data.Character):
                    yield return cutscene.Fault(step.Line, $"Nobody has said yet where {step.Data.Character} stands.");
                    break;
            }
        }
    }
}
