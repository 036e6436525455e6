/*
 * Meets the condition at the first CMDListStarted after Setup, whichever cutscene it names.
 */
namespace Pelorin.Tutorial.Condition;

/// <summary>A cutscene has begun.</summary>
public sealed class CutsceneStartedCondition : EventCondition
{
    protected override Action Listen()
    {
        var cutscenes = ServiceManager.GetService<CmdListService>();
        cutscenes.CMDListStarted += CutsceneStarted;
        return () => cutscenes.CMDListStarted -= CutsceneStarted;
    }

    /// <summary>
    /// The id is ignored, so no particular cutscene can be required.
    /// </summary>
    private void CutsceneStarted(int cutsceneId) => ConditionMet();
}
