/*
 * Connects the campaign service with the player's account and the shop. Once all services are
 * registered it hands over button texts and player data and listens for the shop buttons; after
 * each scene change it may let popups start.
 */
using Vostrel.FullscreenPopups;

namespace Assets.Scripts.Manager;

/// <summary>Tells campaigns who plays, and leads from their buttons to the shop.</summary>
public sealed class PaymentEventHelperService : IService
{
    /// <summary>Nobody is disturbed before.</summary>
    private const int FirstLevel = 2;

    private static PaymentEventService Campaigns => ServiceManager.GetService<PaymentEventService>();

    private static PlayerAccountService Account => ServiceManager.GetService<PlayerAccountService>();

    public void OnAllRegistered()
    {
        // The level is the one at this moment. OnAfterSceneChanged asks the account again instead
        // of relying on it.
        Campaigns.SetRequiredData(new()
        {
            ButtonTextActionNone = LocaUtilities.GetTranslation("popup_fullscreen_none_action"),
            ButtonTextActionPremiumShop = LocaUtilities.GetTranslation("popup_fullscreen_premium_shop"),
            ButtonTextActionInGameShop = LocaUtilities.GetTranslation("popup_fullscreen_ingame_shop"),
            UserLevel = Account.GetUserMaxLevel(),
            RegistrationDate = Account.GetRegistrationDate(),
            PremiumUser = Account.GetIsPaymentUser(),
        });
        Campaigns.EventOpenPremiumShop += OpenPremiumShop;
        // Both buttons lead to the same bank window, opened for diamonds.
        Campaigns.EventOpenInGameShop += OpenPremiumShop;
    }

    public void OnAfterSceneChanged()
    {
        // With a highest level of 1 nothing is shown; from 2 on popups may start.
        if (Account.GetUserMaxLevel() >= FirstLevel)
        {
            Campaigns.StartShowingPopups();
        }
    }

    private static void OpenPremiumShop() => ServiceManager.GetService<PLPaymentService>().OnShowBankWindow(CurrencyType.Diamonds);
}
