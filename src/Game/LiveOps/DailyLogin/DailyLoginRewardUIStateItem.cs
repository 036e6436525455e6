/*
 * Builds the parcel of one day in two steps: the constructor makes the place and the paper, then
 * Show adds the title, the things and what the state calls for. Show is meant for one call per
 * item, as it adds nodes and removes none; the popup makes new items at each opening.
 */
namespace Assets.Scripts.UI.Popups;

/// <summary>A day's parcel: still to come, today's, or opened before.</summary>
public sealed class DailyLoginRewardUIStateItem
{
    /// <summary>
    /// Kept free on both sides: a parcel 300 wide leaves 300 - 2 * 17 = 266 for its things, while
    /// one 400 wide would leave 366 and is held to 330.
    /// </summary>
    private const float Margin = 17;
    private const float MostRoom = 330;

    private readonly int dayToRepresent;
    private readonly UiNode parcel;
    private readonly Image paper;

    public DailyLoginRewardUIStateItem(PopupSection row, int day)
    {
        dayToRepresent = day;
        var picture = Art.Find($"presents/parcel-{day}");
        // Takes its size from the picture, so a wider parcel needs no number of its own here.
        var place = new UiNode("day", row.Card) { Size = picture?.Size ?? Vector2.Zero };
        // A node of its own inside the place, so that it can hop while the place keeps its
        // position in the row and the glow stays still.
        parcel = new UiNode("parcel", place).Stretch();
        paper = new UiNode("paper", parcel).Stretch().Add(new Image(picture));
    }

    /// <summary>
    /// Used for the title here and for the amounts in DailyLoginRewardUIItem, so both change their
    /// colours together.
    /// </summary>
    public static TextStyle StyleOf(DailyLoginRewardUIItemState state) => state switch
    {
        DailyLoginRewardUIItemState.Past => new() { Color = Color.FromHex("#FFF9EC"), Outline = Color.FromHex("#8C7360") },
        DailyLoginRewardUIItemState.Current => new() { BottomColor = Color.FromHex("#FFF0C8"), Outline = Looks.OutlineOf(ButtonColor.Coral) },
        DailyLoginRewardUIItemState.Future => new() { Outline = Looks.OnCream },
        _ => throw new ArgumentOutOfRangeException(nameof(state), state, "A day is past, today or still to come."),
    };

    public void Show(DailyLoginRewardUIItemState state, IReadOnlyList<Reward> rewards)
    {
        var isToday = state == DailyLoginRewardUIItemState.Current;
        var title = new UiNode("title", parcel) { Size = new(220, 58) };
        title.AnchorTo(0.5f, 0).AnchoredPosition = new(0, 40);
        // Today has a text of its own; other days use their index from 0, so the third day's key
        // ends in 2.
        title.Add(new Label
        {
            Style = StyleOf(state) with { Size = 38 },
            SmallestSize = 26,
            Wraps = false,
            Text = LocaUtilities.GetTranslation("popup_daily_login_item_" + (isToday ? "today" : $"{dayToRepresent}")),
        });
        new DailyLoginRewardUIItem(parcel, Math.Min(MostRoom, parcel.Width - 2 * Margin)).SetRewardAndState(state, rewards, dayToRepresent);
        if (isToday)
        {
            BeginToHop();
        }
        else if (state == DailyLoginRewardUIItemState.Past)
        {
            // Fades the paper only; the things on it fade their own pictures by the same state.
            paper.Saturation = 0.35f;
            AddTick();
        }
    }

    /// <summary>It can't wait to be opened.</summary>
    private void BeginToHop()
    {
        // Hangs beside the parcel, not in it, and is made after it, so it has to be moved to the
        // back or it would cover the parcel.
        var glow = new UiNode("glow", parcel.Parent).Stretch(-100);
        glow.Add(new Image(Art.Find("light/glow")) { Color = Color.FromHex("#FFB01F") });
        glow.MoveToBack();
        parcel.LocalScale = new(1.05f);
        // Two hops, 16 and then 7 high, end at 0.6 of a loop of 1.8, which leaves a long rest.
        // Height and rotation both end at 0, where they began, so the loop starts again without a
        // jump.
        parcel.Add<AnimationMachine>().AddState("hopping", new Clip(1.8f).Loop()
            .OffsetY(parcel, (0, 0), (0.18f, 16, Ease.OutQuad), (0.36f, 0, Ease.InQuad), (0.48f, 7, Ease.OutQuad), (0.6f, 0, Ease.InQuad))
            .Rotation(parcel, (0, 0), (0.1f, -3), (0.24f, 3), (0.36f, 0)));
    }

    private void AddTick()
    {
        var badge = new UiNode("tick", parcel) { Size = new(84) };
        badge.AnchorTo(1, 1).AnchoredPosition = new(-30, -52);
        badge.Add(new Image(Art.Find("interface/badges/green")));
        Icon.AddTo(badge, "check", inset: 16);
    }
}
