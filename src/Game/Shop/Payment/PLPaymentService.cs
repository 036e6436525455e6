using System.Collections;

namespace Pelorin.Payment;

public sealed class PLPaymentService : Component, IInitializeableService
{
    /// <summary>Whether there is anything behind buttons that lead to the shop.</summary>
    public bool HasShop => false;

    public bool IsInitialized { get; private set; }

    public int Priority => -1;

    public IEnumerator Initialize()
    {
        IsInitialized = true;
        yield break;
    }

    /// <summary>Opens the shop where that currency is sold.</summary>
    public void OnShowBankWindow(
        CurrencyType currencyType, bool scrollToBottom = false, bool setToMaxLayer = false, bool closeOthers = false, bool swapUI = true)
    {
    }

    /// <summary>Opens the shop where boosters are sold.</summary>
    public void ShowBoosters()
    {
    }
}
