namespace Assets.Scripts.UI;

/// <summary>The offer of these hours.</summary>
public sealed class HotDealBadge : SideMenuBadge
{
    protected override void Clicked()
    {
    }
}
