/*
 * Gathers the faults of all checks in one list, with those about the order of the story first.
 */
namespace Pelorin.CutscenePacker.Checks;

internal static class AllChecks
{
    public static IEnumerable<Fault> FindFaults(IReadOnlyList<Cutscene> story) =>
    [
        .. Order.FindFaults(story),
        .. story.SelectMany(Ending.FindFaults),
        .. story.SelectMany(Appearances.FindFaults),
        .. story.SelectMany(Dialogues.FindFaults),
        .. Sequels.FindFaults(story),
    ];
}
