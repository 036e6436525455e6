namespace Assets.Scripts.UI.Popups;

/// <summary>What lies on a day's parcel: one thing in the middle, or two with a plus sign in between.</summary>
public sealed class DailyLoginRewardUIItem
{
    private const int MostThings = 2;
    private const int DayWithGift = 4;

    /// <summary>Large and small things have their amounts on one line.</summary>
    private const float AmountHeight = -62;

    /// <summary>All things stand on it, just above their amounts.</summary>
    private const float FloorHeight = -44;

    private const float LargestThing = 128;

    /// <summary>The second thing of the last day is a surprise.</summary>
    private const string Gift = "icn_daily_login_gift";

    private readonly UiNode place;
    private readonly float width;

    /// <param name="parcel">What it lies on.</param>
    /// <param name="width">Of everything together.</param>
    public DailyLoginRewardUIItem(Node parcel, float width)
    {
        this.width = width;
        place = new UiNode("things", parcel) { Size = Vector2.Zero, AnchoredPosition = new(0, 8) };
    }

    public void SetRewardAndState(DailyLoginRewardUIItemState state, IReadOnlyList<Reward> rewards, int day)
    {
        var count = Math.Min(rewards.Count, MostThings);
        var ending = state == DailyLoginRewardUIItemState.Future ? "_inactive" : "_active";
        for (var i = 0; i < count; i++)
        {
            var isGift = i == 1 && day == DayWithGift;
            if (rewards[i].Identifier != RewardType.SoftCurrency)
            {
                day = -1;
            }

            var picture = GetDailyRewardSprite((isGift ? Gift : rewards[i].Identifier.ToString()) + ending, day);
            AddThing(picture, isGift ? 1 : rewards[i].Value, count == 1 ? 0 : i - 0.5f, state);
        }

        if (count > 1)
        {
            AddText("+", new(0, 8), 52, state);
        }
    }

    /// <summary>Coins look different on each day, other things always the same.</summary>
    public static Sprite? GetDailyRewardSprite(string identifier, int day) => ServiceManager.GetService<PelorinResourceService>()
        .GetResource<Sprite>("Sprites", "Popups", "DailyReward", day == -1 ? identifier : $"{identifier}_{day}");

    private void AddThing(Sprite? picture, int amount, float side, DailyLoginRewardUIItemState state)
    {
        var size = Math.Min(LargestThing, width * (side == 0 ? 0.52f : 0.46f));
        var thing = new UiNode("thing", place) { Size = new(size), AnchoredPosition = new(side * width * 0.52f, FloorHeight + size / 2) };
        thing.Add(new Image(picture) { KeepsAspect = true, Saturation = state == DailyLoginRewardUIItemState.Past ? 0.4f : 1 });
        AddText($"{amount}", new(side * width * 0.52f, AmountHeight), 46, state);
    }

    private void AddText(string text, Vector2 position, float size, DailyLoginRewardUIItemState state) =>
        new UiNode("amount", place) { Size = new(width * 0.5f, size * 1.3f), AnchoredPosition = position }.Add(new Label
        {
            Style = DailyLoginRewardUIStateItem.StyleOf(state) with { Size = size },
            SmallestSize = size / 2,
            Wraps = false,
            Text = text,
        });
}
