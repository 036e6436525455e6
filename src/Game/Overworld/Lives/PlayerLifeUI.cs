/*
 * Keeps the lives counter in step with the life countdown and the infinite lives buff. While
 * activated it listens to both services, and its handlers end in Show, which redraws from the
 * current state. Whether infiniteHeart is active also records the mode, so that ordinary ticks
 * don't overwrite the remaining time of the buff.
 */
namespace Pelorin.UI.MainUI;

/// <summary>How many lives there are, and when the next one comes.</summary>
public sealed partial class PlayerLifeUI : Component
{
    private static PlayerLifeService Lives => ServiceManager.GetService<PlayerLifeService>();

    private static BuffService Buffs => ServiceManager.GetService<BuffService>();

    protected override void Activated()
    {
        Lives.PlayerLifeTickAction += UpdateText;
        Buffs.OnToggleBuffActive += CheckActiveInfiniteLifes;
        Buffs.OnBuffTick += CheckInfiniteLifes;
        // Changes made while it was inactive raised no handler here, so the present state is drawn
        // at once.
        Show(Buffs.IsBuffActive(BuffType.InfiniteLifes) ? Buffs.GetRemainingTime(BuffType.InfiniteLifes) : null);
    }

    protected override void Deactivated()
    {
        Lives.PlayerLifeTickAction -= UpdateText;
        Buffs.OnToggleBuffActive -= CheckActiveInfiniteLifes;
        Buffs.OnBuffTick -= CheckInfiniteLifes;
    }

    private void CheckActiveInfiniteLifes(BuffCountdown countdown)
    {
        if (countdown.Type == BuffType.InfiniteLifes)
        {
            // A toggle with 0 seconds left means the buff is over, and null brings the normal
            // display back.
            Show(countdown.SecondsLeft > 0 ? countdown.SecondsLeft : null);
        }
    }

    private void CheckInfiniteLifes(BuffType type, int seconds)
    {
        // Zero is passed over, because Show(0) would still count as infinite; the end arrives
        // through CheckActiveInfiniteLifes.
        if (type == BuffType.InfiniteLifes && seconds > 0)
        {
            Show(seconds);
        }
    }

    private void UpdateText(int seconds)
    {
        // The seconds go unused, as Show asks the service for the time itself.
        if (!infiniteHeart.Active)
        {
            Show(null);
        }
    }

    /// <param name="secondsOfInfinity">None where lives run out.</param>
    private void Show(int? secondsOfInfinity)
    {
        var isInfinite = secondsOfInfinity != null;
        infiniteHeart.Active = isInfinite;
        lifeAmountText.Node.Active = !isInfinite;
        lifeAmountText.Text = $"{Lives.CurrentLifeAmount}";
        addSign.Active = !isInfinite && !Lives.LifesFull();
        ((UiNode)countdownText.Node).OffsetMax = new(isInfinite ? -RightEnd : -RoomForSign, 0);
        // With 3 of 5 lives this is the time to the next one, with 5 of 5 the word for full.
        countdownText.Text = isInfinite || !Lives.LifesFull()
            ? RemainingTime.InMinutes(secondsOfInfinity ?? Lives.GetSecondsLeft())
            : LocaUtilities.GetTranslation("ui_playerlife_full");
    }
}
