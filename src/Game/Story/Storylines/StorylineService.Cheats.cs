/*
 * Takes storylines 0 to 3 on by a step through AdvanceStorylineWaitable, which only holds the new
 * state in memory. CheatSaveChanges writes the held steps down and pays for completed sections;
 * CheatClearChanges drops them unpaid.
 */
namespace Pelorin.Overworld.Storylines;

/// <summary>Steps of storylines without their cutscenes.</summary>
public sealed partial class StorylineService
{
    [Cheat(ClosePopup = true)]
    public void CheatAdvanceStoryline0() => Run(AdvanceStorylineWaitable(0));

    [Cheat(ClosePopup = true)]
    public void CheatAdvanceStoryline1() => Run(AdvanceStorylineWaitable(1));

    [Cheat(ClosePopup = true)]
    public void CheatAdvanceStoryline2() => Run(AdvanceStorylineWaitable(2));

    [Cheat(ClosePopup = true)]
    public void CheatAdvanceStoryline3() => Run(AdvanceStorylineWaitable(3));

    [Cheat]
    public void CheatSaveChanges() => SaveTempData();

    [Cheat]
    public void CheatClearChanges() => ClearTempData();
}
