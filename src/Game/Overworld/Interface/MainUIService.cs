using Pelorin.UI.MainUI;

namespace Pelorin.UI;

public sealed class MainUIService : Component, IService
{
    public void MoveOutUI(bool topUI, bool bottomUI, bool moveSettings, bool sideMenu)
    {
    }

    public void MoveInUI(bool topUI, bool bottomUI, bool moveSettings, bool sideMenu)
    {
    }

    /// <summary>Off from the tap on the way into a level until its popup is there.</summary>
    public void SetPlayButtonsInteractable(bool interactable)
    {
    }

    public void OnOpenCoinShop(bool scrollToBottom, bool setToMaxLayer, bool closeOthers, bool swapUi) =>
        ServiceManager.GetService<PLPaymentService>().OnShowBankWindow(CurrencyType.Coins, scrollToBottom, setToMaxLayer, closeOthers, swapUi);
}
