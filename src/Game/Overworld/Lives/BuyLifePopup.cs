namespace Pelorin.UI.Popups;

/// <summary>Sells one life, or all that are missing. After a lost level it also decides whether that is played again.</summary>
public sealed partial class BuyLifePopup : PopupBase<BuyLifePopupData>
{
    private const string SingleLifeIdentifier = "com.vostrel.pelorin.lives_single";
    private const string LifeIdentifier = "com.vostrel.pelorin.life";

    private CurrencyWithAmount? price;

    public override bool ShowsCurrencies => true;

    private static PlayerAccountService Account => ServiceManager.GetService<PlayerAccountService>();

    private static PlayerLifeService Lives => ServiceManager.GetService<PlayerLifeService>();

    private static CurrencyService Currencies => ServiceManager.GetService<CurrencyService>();

    protected override void OnBeforeOpen()
    {
        var fillsUp = Data.Source == BuyLifePopupSource.HeartButton;
        var package = ServiceManager.GetService<RewardService>().GetRewardsWithCost(fillsUp ? LifeIdentifier : SingleLifeIdentifier);
        price = package == null ? null : package.Cost with { Amount = package.Cost.Amount * Data.LifeAmount };

        var suffix = fillsUp ? "_refill" : "";
        titleText.Text = LocaUtilities.GetTranslation("popup_buylife_title" + suffix);
        contentText.Text = LocaUtilities.GetTranslation("popup_buylife_content" + suffix);
        amountText.Text = $"+{Data.LifeAmount}";
        ShowPrice();
        ShowDog(isHappy: fillsUp);
    }

    /// <summary>However the popup goes, the player can't stay in a level that is lost.</summary>
    protected override void OnAfterClose()
    {
        if (Data.Source != BuyLifePopupSource.BubbleGame)
        {
            return;
        }

        if (Lives.CurrentLifeAmount <= 0)
        {
            LostLevel.GoHome();
        }
        else
        {
            Account.BringFreeStartPowerups();
            ServiceManager.GetService<PelorinSceneService>().ChangeScene(Runtime.Scenes.Active.Name);
        }
    }

    private void OnBuyButtonClicked()
    {
        if (price is not (var currency, var amount))
        {
            return;
        }

        // Some may have come back while the popup was open. Whoever needs one to play on has it then.
        var wanted = Data.Source == BuyLifePopupSource.HeartButton ? Lives.MaxLifes : Data.LifeAmount;
        var missing = Math.Min(Data.LifeAmount, wanted - Lives.CurrentLifeAmount);
        if (missing <= 0 || Currencies.TryBuy(currency, amount / Data.LifeAmount * missing, () => Lives.CurrentLifeAmount += missing))
        {
            OnClickClose();
        }
    }
}
