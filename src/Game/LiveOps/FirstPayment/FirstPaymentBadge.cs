namespace Assets.Scripts.UI;

/// <summary>The visitor who brings presents to everyone who has ever bought something.</summary>
public sealed class FirstPaymentBadge : SideMenuBadge
{
    protected override void Clicked()
    {
    }
}
