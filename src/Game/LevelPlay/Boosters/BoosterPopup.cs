namespace Pelorin.UI.Popups;

/// <summary>Offers a set of hammers to a player who could use some.</summary>
public sealed partial class BoosterPopup : PopupBase
{
    private const int Charges = 10;

    protected override void Initialize() => titleText.Text = LocaUtilities.GetTranslation("popup_booster_title");

    private void OnBuy()
    {
        if (ServiceManager.GetService<BoosterService>().BuyBooster(BoosterType.Hammer, Charges))
        {
            Close();
        }
    }
}
