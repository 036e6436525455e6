namespace Manager;

/// <summary>Each present is paid out once: the goods and the note of it are saved together.</summary>
public sealed partial class SeasonpassService
{
    private static RewardService Rewards => ServiceManager.GetService<RewardService>();

    /// <summary>Something can be fetched.</summary>
    public bool HasPendingReward => FindPending().Count > 0;

    /// <param name="tier">Counted from 1.</param>
    public Reward? GetReward(SeasonpassTrack track, int tier) => GetRewardFromId(GetRewardId(track, tier));

    public bool HasCollectedReward(SeasonpassTrack track, int tier) => saved.CollectedRewards.Contains(GetRewardId(track, tier));

    /// <param name="onCollect">Called as soon as the player has it, before it is shown.</param>
    public void PayoutReward(SeasonpassTrack track, int tier, Action? onCollect = null)
    {
        var id = GetRewardId(track, tier);
        if (GetRewardFromId(id) is not { } reward)
        {
            ServiceLogger.LogFormatedError(this, "Attempted to payout non existant reward {0} {1}", track, tier);
            return;
        }

        if (saved.CollectedRewards.Contains(id))
        {
            return;
        }

        var fitting = LeaveOutLives([(id, reward)]);
        if (fitting.Count == 0)
        {
            TellOfFullLives();
            return;
        }

        IReadOnlyList<Reward> goods = [];
        Change(() => goods = Grant(fitting));
        RewardsChanged?.Invoke();
        onCollect?.Invoke();
        ShowGranted(goods, whenClosed: null);
    }

    private static Reward? GetRewardFromId(string id) =>
        Rewards.Rewards.TryGetValue(id, out var package) && package.Rewards is [var first, ..] ? first : null;

    /// <summary>"null" for a rank without a present.</summary>
    private string GetRewardId(SeasonpassTrack track, int tier)
    {
        var numbers = (track == SeasonpassTrack.Free ? season?.FreeRewards : season?.PremiumRewards) ?? [];
        return tier >= 1 && tier <= numbers.Length && numbers[tier - 1] > 0
            ? $"com.vostrel.pelorin.sp_{SeasonName}_{track.ToString().ToLowerInvariant()}_{numbers[tier - 1]}"
            : "null";
    }

    /// <summary>On each track of the player, up to the first rank without a present.</summary>
    private List<(string Id, Reward Reward)> FindPending()
    {
        var pending = new List<(string, Reward)>();
        foreach (var track in Enum.GetValues<SeasonpassTrack>())
        {
            for (var tier = 1; HasPurchasedTrack(track) && tier <= UnlockedLevels; tier++)
            {
                var id = GetRewardId(track, tier);
                if (saved.CollectedRewards.Contains(id))
                {
                    continue;
                }

                if (GetRewardFromId(id) is not { } reward)
                {
                    break;
                }

                pending.Add((id, reward));
            }
        }

        return pending;
    }

    /// <returns>What the player has got, each kind of goods once: at the end of a season there may be many presents.</returns>
    private IReadOnlyList<Reward> Grant(List<(string Id, Reward Reward)> presents)
    {
        saved.CollectedRewards.AddRange(presents.Select(present => present.Id));
        var goods = Reward.CombineRewards(presents.Select(present => present.Reward));
        Rewards.PayOutNoPopup(goods, RewardPopupSource.Seasonpass);
        return goods;
    }

    private static void ShowGranted(IReadOnlyList<Reward> goods, Action? whenClosed)
    {
        if (goods.Count > 0)
        {
            Rewards.PayOutNoRewards(goods, RewardPopupSource.Seasonpass, whenClosed);
        }
        else
        {
            whenClosed?.Invoke();
        }
    }

    /// <summary>Lives that the player has no room for stay where they are. The last ones are the first to go.</summary>
    private static List<(string Id, Reward Reward)> LeaveOutLives(List<(string Id, Reward Reward)> presents)
    {
        var room = Account.GetMaxPlayerLifes() - Account.GetPlayerLifes();
        var fitting = presents.ToList();
        for (var i = fitting.Count - 1; i >= 0; i--)
        {
            if (fitting[i].Reward is not { Identifier: RewardType.Lifes, Value: var lives })
            {
                continue;
            }

            if (lives > room)
            {
                fitting.RemoveAt(i);
            }
            else
            {
                room -= lives;
            }
        }

        return fitting;
    }

    private static void TellOfFullLives() => Popups.OpenPopup<ErrorTextPopup, ErrorTextPopupData>(new()
    {
        HeaderText = LocaUtilities.GetTranslation("seasonpass_popup_full_lives_header"),
        ContentText = LocaUtilities.GetTranslation("seasonpass_popup_full_lives_content"),
        AllowText = LocaUtilities.GetTranslation("seasonpass_popup_full_lives_button"),
        AllowAction = () => { },
    });
}
