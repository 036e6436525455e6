/*
 * Takes reports of progress and purchases and does nothing with them: each of these methods
 * returns at once, so calls have no effect before or after Initialize.
 */
using System.Collections;

namespace Vostrel.Services.Adjust;

public sealed class AdjustService : Component, IInitializeableService, IConsentService
{
    public SDKIdentifier Identifier => SDKIdentifier.Adjust;

    public bool IsInitialized { get; private set; }

    public int Priority => -2030;

    public IEnumerator Initialize()
    {
        IsInitialized = true;
        // Makes this an iterator, so IsInitialized is set on its first step and not by the call
        // alone.
        yield break;
    }

    public void SendLevelUp(int level)
    {
    }

    public void SendTutorialCompleted()
    {
    }

    public void SendLevel5()
    {
    }

    public void SendLevel10()
    {
    }

    /// <param name="transactionId">By which the store knows the purchase.</param>
    /// <param name="price">In that currency.</param>
    /// <param name="currencyCode">Such as EUR.</param>
    public void AutoSendPurchase(string transactionId, double price, string currencyCode)
    {
    }
}
