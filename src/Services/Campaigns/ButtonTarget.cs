namespace Vostrel.FullscreenPopups;

/// <summary>Where the button of a campaign leads. The names are the server's.</summary>
public enum ButtonTarget
{
    none = 0,
    open_payment = 1,
    open_ingame_shop = 2,
    open_url = 3,
}
