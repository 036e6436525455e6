/*
 * Stands for one type of buff and is shown while that buff runs, with the time left on its ribbon.
 * The constructor subscribes to the buff service and then reads the present state once, since a
 * buff may be running already. StopListening has to undo the subscriptions, or the service would
 * go on calling a badge whose clinic is gone.
 */
namespace Assets.Scripts.UI;

/// <summary>Something that makes the game richer for a while, and how long it still does.</summary>
public sealed class BuffBadge : SideMenuBadge
{
    private readonly BuffType type;

    public BuffBadge(BuffType type)
        : base("violet", Art.Find($"Sprites/RewardIcons/{type}"))
    {
        this.type = type;
        Buffs.OnToggleBuffActive += HandleBuffActivate;
        Buffs.OnBuffTick += HandleBuffTick;
        IsShown = Buffs.IsBuffActive(type);
        HandleBuffTick(type, Buffs.GetRemainingTime(type));
    }

    private static BuffService Buffs => ServiceManager.GetService<BuffService>();

    protected internal override void StopListening()
    {
        Buffs.OnToggleBuffActive -= HandleBuffActivate;
        Buffs.OnBuffTick -= HandleBuffTick;
    }

    protected override void Clicked() => ServiceManager.GetService<PLPopupService>().EnqueuePopup<AllowCancelPopup, AllowCancelPopupData>(new()
    {
        HeaderText = LocaUtilities.GetTranslation("popup_info_header"),
        ContentText = LocaUtilities.GetTranslation($"popup_info_content_buff_{type}".ToLowerInvariant()),
        DogHeadType = DogHeadType.None,
        ShowCloseButton = true,
    });

    private void HandleBuffActivate(BuffCountdown countdown)
    {
        if (countdown.Type == type)
        {
            // A countdown at 0 hides the badge, and one that starts anew brings it back.
            IsShown = countdown.SecondsLeft > 0;
            HandleBuffTick(type, countdown.SecondsLeft);
        }
    }

    private void HandleBuffTick(BuffType ticking, int secondsLeft)
    {
        // Ticks of other buffs are passed over, and a negative time leaves the ribbon as it is.
        if (ticking == type && secondsLeft >= 0)
        {
            ShowTime(TimeSpan.FromSeconds(secondsLeft));
        }
    }
}
