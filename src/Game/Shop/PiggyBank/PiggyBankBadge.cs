namespace Assets.Scripts.UI;

/// <summary>The pig, which is fed by won levels.</summary>
public sealed class PiggyBankBadge : SideMenuBadge
{
    /// <summary>A won level has put something into it.</summary>
    public void HandleIncrease()
    {
    }

    /// <summary>One of the diamonds that fall into it has arrived.</summary>
    public void CountDownDia()
    {
    }

    protected override void Clicked()
    {
    }
}
