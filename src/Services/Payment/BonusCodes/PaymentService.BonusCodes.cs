/*
 * Sends a player's code to the payment server and passes the answer on. ValidateCode turns away
 * empty and repeated codes and starts Redeem, which posts the code and raises EventBonusCodesDone
 * with what ReadAnswer makes of the reply. The set of tried codes lives as long as the service.
 */
using System.Collections;
using System.Text.Json;

namespace Vostrel.Services.Payment;

/// <summary>Redeems codes that players were given elsewhere.</summary>
public partial class PaymentService
{
    /// <summary>
    /// Compares exactly, so "ABC" and "abc" count as two codes.
    /// </summary>
    private readonly HashSet<string> triedCodes = [];

    public event Action<BonusCodeResponse>? EventBonusCodesDone;

    /// <summary>The game's server at the payment server, for codes.</summary>
    public int GameserverId { get; set; }

    /// <summary>Where codes are redeemed.</summary>
    public string LiveBonusCodesUrl { get; set; } = "";

    /// <returns>Whether the server is asked: once for each code in a run.</returns>
    public bool ValidateCode(string code)
    {
        // Add returns false for a code already in the set. It is entered before the request goes
        // out, so a second call is refused even while the first still waits.
        if (string.IsNullOrEmpty(code) || !triedCodes.Add(code))
        {
            return false;
        }

        Run(Redeem(code));
        return true;
    }

    private IEnumerator Redeem(string code)
    {
        using var reply = Runtime.Platform.Web.Send(WebRequest.PostForm(
            LiveBonusCodesUrl,
            ("user", PlayerPaymentId.ToString()),
            ("gameserverId", GameserverId.ToString()),
            ("code", code),
            ("country", ServiceManager.GetService<LanguageService>().CurrentLanguage.GetLanguageCode())));
        yield return reply;
        // Failed requests and unreadable replies are only logged: true from ValidateCode doesn't
        // promise an event.
        if (!reply.IsSuccess)
        {
            ServiceLogger.Log(this, reply.FailureText, ServiceLogger.LogTypes.Error);
        }
        else if (ReadAnswer(reply.Text) is { } answer)
        {
            EventBonusCodesDone?.Invoke(answer);
        }
    }

    private BonusCodeResponse? ReadAnswer(string reply)
    {
        try
        {
            return JsonText.Read<BonusCodeResponse>(reply);
        }
        catch (JsonException exception)
        {
            ServiceLogger.Log(this, exception.Message, ServiceLogger.LogTypes.Error);
            return null;
        }
    }
}
