/*
 * Tells how a day stands to today, which decides its look.
 */
namespace Assets.Scripts.UI.Popups;

public enum DailyLoginRewardUIItemState
{
    Past = 0,
    Current = 1,
    Future = 2,
}
