/*
 * Builds the frame of the popup and gives its other half the means to empty and fill the two rows
 * of parcels. The fields are null until BuildLayout has run, so it has to come before the texts
 * are set and the days added.
 */
namespace Assets.Scripts.UI.Popups;

public sealed partial class DailyLoginBonusPopup
{
    /// <summary>The last parcel is as wide as two.</summary>
    private const int DaysAbove = 3;

    private const float Spacing = 23;

    private Label titleText = null!;
    private Label speechBubbleText = null!;
    private PLButton button = null!;
    private PopupSection above = null!;
    private PopupSection below = null!;

    protected internal override void BuildLayout(PopupFrame frame)
    {
        frame.AddVet(out speechBubbleText).Show(NPCAnimationTrigger.Happy);
        titleText = frame.AddRibbon(ButtonColor.Honey);
        var parcels = frame.AddColumn(spacing: 26);
        above = parcels.AddRow(Spacing);
        below = parcels.AddRow(Spacing);
        button = frame.AddMainButton(OnClickClose);
    }

    private void ClearDays()
    {
        above.Card.DestroyChildren();
        below.Card.DestroyChildren();
    }

    /// <summary>
    /// Days 0 to 2 go into the upper row, 3 and 4 into the lower. The item needs no reference here,
    /// since its nodes hang in the row.
    /// </summary>
    private void AddDay(int day, DailyLoginRewardUIItemState state, IReadOnlyList<Reward> rewards) =>
        new DailyLoginRewardUIStateItem(day < DaysAbove ? above : below, day).Show(state, rewards);
}
