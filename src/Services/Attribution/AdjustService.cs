/*
 * Queues attribution events in the savegame and posts them one at a time, the oldest first. The
 * Send methods build a message and pass it to SendMessage, which stores it and calls SendAll. That
 * starts the routine SendQueue unless one is still running. The routine ends when the queue is
 * empty or consent is missing, so loading a savegame and a change of consent call SendAll again. A
 * message leaves the queue only after the server has answered for it.
 */
using System.Collections;

namespace Vostrel.Services.Adjust;

/// <summary>
/// Tells whoever brings players to the game how far they come. Each message waits with the savegame until the player allows
/// it and the server has it.
/// </summary>
public sealed class AdjustService : Component, IInitializeableService, IConsentService, IGameSerializer
{
    private const float SecondsToNetwork = 1;
    private const float SecondsToServer = 30;

    private readonly AdjustSettings settings = Runtime.Platform.Settings.Read<AdjustSettings>("Attribution");
    private readonly ConsentAnswers consent = new(Runtime.Platform);
    private readonly EventServer server;
    private SaveData saveData = new();
    private Routine? sending;
    private bool isClosed;

    /// <summary>
    /// A field initializer can't read another instance field, so the server is made here, once the
    /// settings are there.
    /// </summary>
    public AdjustService() => server = new(settings.Url);

    public SDKIdentifier Identifier => SDKIdentifier.Adjust;

    public bool IsInitialized { get; private set; }

    public string InitializeMessage => "Initialize Adjust";

    public int Priority => -2030;

    /// <summary>
    /// False means that the queue has changed since it was last written; Serialize sets it back.
    /// </summary>
    public bool Serialized { get; set; } = true;

    public bool DeSerialized { get; set; }

    /// <summary>Messages that the server doesn't have yet.</summary>
    public IReadOnlyList<AdjustMessage> Waiting => saveData.MessageQueue;

    public IEnumerator Initialize()
    {
        IsInitialized = true;
        yield break;
    }

    public void OnAllDeserialized() => SendAll();

    /// <summary>
    /// The argument isn't needed, as SendQueue asks for the consent itself before each message.
    /// </summary>
    public void OnConsentChanged(bool hasConsent) => SendAll();

    public string Serialize()
    {
        Serialized = true;
        return JsonText.Write(saveData);
    }

    public void Deserialize(string text) => saveData = JsonText.Read<SaveData>(text) ?? new();

    /// <summary>
    /// The token is stored with the message, so a later change of the settings doesn't reach
    /// messages already waiting.
    /// </summary>
    public void SendLevelUp(int level) => SendMessage(new AdjustLevelMessage { Token = settings.LevelAchievedEventToken, Level = level });

    public void SendLevel5() => SendMessage(new AdjustLevel5Message { Token = settings.Level5EventToken });

    public void SendLevel10() => SendMessage(new AdjustLevel10Message { Token = settings.Level10EventToken });

    public void SendTutorialCompleted() =>
        SendMessage(new AdjustTutorialCompletedMessage { Token = settings.TutorialCompletedEventToken });

    /// <param name="transactionId">By which the store knows the purchase.</param>
    /// <param name="price">In that currency.</param>
    /// <param name="currencyCode">Such as EUR.</param>
    public void AutoSendPurchase(string transactionId, double price, string currencyCode) => SendMessage(new AdjustPurchaseMessage
    {
        Token = settings.PurchaseEventToken,
        TransactionId = transactionId,
        Price = price,
        CurrencyCode = currencyCode,
    });

    /// <summary>The player's account is gone: nothing is said of it any more.</summary>
    public void Forget()
    {
        // Stops new messages, while the fresh SaveData empties the queue that a running SendQueue
        // looks at in its next round.
        isClosed = true;
        saveData = new();
    }

    private void SendMessage(AdjustMessage message)
    {
        if (!server.Exists || isClosed)
        {
            return;
        }

        var name = message.GetType().Name;
        // A full queue keeps its older messages and drops the new one: with a limit of 50, the
        // 51st is lost.
        if (saveData.MessageQueue.Count >= settings.BufferedMessagesLimit)
        {
            ServiceLogger.Log(this, $"Message limit exceeded! Discarding {name}");
            return;
        }

        ServiceLogger.Log(this, $"Queueing {name}");
        saveData.MessageQueue.Add(message);
        Serialized = false;
        SendAll();
    }

    private void SendAll()
    {
        // The pattern matches both null and a finished routine. Two routines at once would send
        // the same first message twice.
        if (server.Exists && sending is not { IsFinished: false })
        {
            sending = Run(SendQueue());
        }
    }

    private IEnumerator SendQueue()
    {
        while (saveData.MessageQueue.Count > 0 && consent[Identifier])
        {
            if (Runtime.Platform.Network.Reachability == Reachability.None)
            {
                yield return Wait.RealSeconds(SecondsToNetwork);
                continue;
            }

            // It stays in the queue while the request runs, so that a game closed meanwhile still
            // has it in its savegame.
            var message = saveData.MessageQueue[0];
            using var reply = server.Send(Describe(message));
            yield return reply;
            // Any status from 1 to 499 counts, so a refusal such as 404 removes the message too.
            // With 0 or from 500 on it stays first and holds up those behind it.
            if (EventServer.HasTaken(reply))
            {
                // Removed by reference and not by index, because the queue may have been replaced
                // during the wait; then nothing is found and nothing happens.
                saveData.MessageQueue.Remove(message);
                Serialized = false;
            }
            else
            {
                yield return Wait.RealSeconds(SecondsToServer);
            }
        }
    }

    private AdjustEvent Describe(AdjustMessage message)
    {
        // The parameters are copied, so that what is added below doesn't end up in the saved
        // message.
        var told = new AdjustEvent { App = settings.AppToken, Token = message.Token, Parameters = new(message.CallbackParams) };
        if (PlayerDataUtility.TryGetData<PaymentId>(out var player) && player.Id is { } id)
        {
            told.Parameters["userID"] = id;
        }

        if (settings.PortalGameId != 0)
        {
            told.Parameters["portalgameID"] = $"{settings.PortalGameId}";
        }

        // Comes last, so the message's own values win over equal keys set before.
        message.ConfigureEvent(told);
        return told;
    }

    private sealed class SaveData
    {
        /// <summary>The oldest first.</summary>
        public List<AdjustMessage> MessageQueue { get; set; } = [];
    }
}
