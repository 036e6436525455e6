/*
 * Takes series of pictures of the reward and lootbox popups while they animate, for somebody to
 * look at; it compares nothing.
 */
using Pelorin.Payment;
using Pelorin.Tests.Framework;
using Assets.Scripts.UI.Popups;

namespace Pelorin.Tests.Ui;

public sealed class RewardLookTests
{
    private readonly PopupStage stage = new();

    private static RewardService Rewards => StartedGame.Get<RewardService>();

    [Fact]
    public void Film()
    {
        Rewards.PayOut("com.vostrel.pelorin.diamonds_5", RewardPopupSource.PremiumShop);
        Shoot("reward", 0.2, 0.4, 0.6, 0.9, 1.3, 2);
        // Closing and waiting a second keeps the reward popup out of the pictures of the box.
        stage.Popups.CloseAllPopups();
        stage.Game.StepSeconds(1);
        Rewards.GiveLootboxWithoutRewardPopup(RewardType.GoldBox, 1);
        Shoot("box", 0.3, 0.5, 0.7, 1, 2.1);
        stage.Popups.CloseAllPopups();
        Shoot("box-open", 0.5, 1, 1.25, 1.3, 1.45, 1.7, 2.2, 2.7, 3, 3.4);
    }

    /// <summary>
    /// The times count from the call and must ascend, since only the difference is stepped: 0.2,
    /// 0.4, 0.9 steps 0.2, 0.2 and 0.5 seconds.
    /// </summary>
    private void Shoot(string name, params double[] times)
    {
        var now = 0.0;
        foreach (var time in times)
        {
            stage.Game.StepSeconds(time - now);
            now = time;
            stage.Game.Host.SavePng($"/tmp/rw/{name}-{time:0.00}.png", 1080, 1920);
        }
    }
}
