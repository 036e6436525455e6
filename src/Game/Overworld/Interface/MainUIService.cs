/*
 * Answers the buttons around the clinic by opening popups or the shop, and keeps the shop buttons
 * in step with the player's stamps. The handlers are tied to their buttons in BuildParts; each
 * looks at the state of the player or the story where that matters and then hands over to a popup
 * or payment service. Stamp changes are followed from OnRegister until OnUnRegister. Quest board
 * and shop buttons are null on an instance without parts, and calls to them then do nothing.
 */
namespace Pelorin.UI;

/// <summary>The interface that frames the clinic, and what its buttons do. In levels only its way to the shop is used.</summary>
public sealed partial class MainUIService : Component, IService
{
    private ShopButtons? shopButtons;

    public QuestBoard? QuestBoard { get; private set; }

    /// <summary>
    /// Services are looked up at each use, so no reference to one is kept here.
    /// </summary>
    private static PLPopupService Popups => ServiceManager.GetService<PLPopupService>();

    private static PLPaymentService Shop => ServiceManager.GetService<PLPaymentService>();

    private static PlayerAccountService Account => ServiceManager.GetService<PlayerAccountService>();

    private static PlayerLifeService Lives => ServiceManager.GetService<PlayerLifeService>();

    public void OnRegister() => Account.OnStampAmountChanged += UpdateShopButtons;

    public void OnUnRegister() => Account.OnStampAmountChanged -= UpdateShopButtons;

    /// <summary>
    /// Gives the buttons their first state, as the event only tells of later changes.
    /// UpdateShopButtons also needs the configuration, hence the wait until all services are
    /// registered.
    /// </summary>
    public void OnAllRegistered() => UpdateShopButtons(Account.GetStamps());

    /// <summary>Off from the tap on the way into a level until its popup is there.</summary>
    public void SetPlayButtonsInteractable(bool interactable) => QuestBoard?.SetPlayButtonInteractable(interactable);

    public void OnPlayButtonClicked()
    {
        if (Account.GetAvailableLevels().Count == 0)
        {
            return;
        }

        if (Lives.CurrentLifeAmount >= 1)
        {
            // Turned off before the popup is asked for, so that a second tap can't ask again.
            // Nothing in this class turns it back on; that is up to whoever calls
            // SetPlayButtonsInteractable with true.
            SetPlayButtonsInteractable(false);
            ServiceManager.GetService<StartPopupService>().ShowPopup();
        }
        else
        {
            OfferLives(1, BuyLifePopupSource.PlayButton);
        }
    }

    public void OnHeartClicked()
    {
        var missing = Lives.MaxLifes - Lives.CurrentLifeAmount;
        // Offers all that is missing, so 3 of 5 lives lead to an offer of 2, whereas the play
        // button offers just one. Full lives, or an offer that is open or pending, make the tap do
        // nothing.
        if (missing >= 1 && !Popups.IsOpenOrPending<BuyLifePopup>())
        {
            OfferLives(missing, BuyLifePopupSource.HeartButton);
        }
    }

    public void OnSettingsButtonClicked()
    {
        if (!CmdListService.CutsceneIsRunning)
        {
            Popups.OpenPopup<SettingsPopup>();
        }
    }

    public void OnTaskButtonClicked(bool closeOthers)
    {
        if (closeOthers)
        {
            // Closing comes first, so that the task popup isn't among those that are closed.
            Popups.CloseAllPopups();
        }

        TaskPopup.Enqueue();
    }

    public void OnPiggyBankButtonClicked() => Popups.OpenPopup<PiggyBankPopup>();

    /// <summary>The shop, where diamonds are sold.</summary>
    public void OnShowBankWindow(bool scrollToBottom) => Shop.OnShowBankWindow(CurrencyType.Diamonds, scrollToBottom);

    public void OnOpenCoinShop() => Shop.OnShowBankWindow(CurrencyType.Coins);

    /// <inheritdoc cref="PLPaymentService.OnShowBankWindow"/>
    public void OnOpenCoinShop(bool scrollToBottom, bool setToMaxLayer, bool closeOthers, bool swapUi) =>
        Shop.OnShowBankWindow(CurrencyType.Coins, scrollToBottom, setToMaxLayer, closeOthers, swapUi);

    /// <summary>A full stamp card is worth a box.</summary>
    public void UpdateShopButtons(int stampAmount) => shopButtons?.Show(
        stampAmount >= ServiceManager.GetService<ConfigWrapper>().GetGameConstantTemplate().MaxStampsInPremiumShops && Account.GetIsPaymentUser());

    private static void OfferLives(int amount, BuyLifePopupSource source) =>
        Popups.OpenPopup<BuyLifePopup, BuyLifePopupData>(new() { LifeAmount = amount, Source = source });
}
