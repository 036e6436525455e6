namespace Assets.Scripts.UI;

/// <summary>The package for new players.</summary>
public sealed class StarterPackageBadge : SideMenuBadge
{
    protected override void Clicked()
    {
    }
}
