/*
 * Loads the packages from the savegame server and opens the store with them. SetSaveGameServer has
 * to come before InitializePreloaded, whose routine builds its request from the stored address and
 * key. If the request fails, the reply can't be read or the server is in maintenance, the routine
 * ends without calling Initialize, and the store stays closed.
 */
using System.Collections;
using System.Text.Json;

namespace Vostrel.Modules.Payment;

/// <summary>Lets a game without a payment service ask the savegame server itself for what is sold.</summary>
public sealed partial class PaymentModule
{
    private string saveGameUrl = "";
    private string saveGameApi = "";

    public void SetSaveGameServer(string url, string api) => (saveGameUrl, saveGameApi) = (url, api);

    public void InitializePreloaded() => Run(LoadPackages());

    private IEnumerator LoadPackages()
    {
        using var reply = Runtime.Platform.Web.Send(new("GET", saveGameUrl + "api/payment/mobilepackages")
        {
            Headers = { ["apiKey"] = saveGameApi },
            Timeout = TimeSpan.FromSeconds(3),
        });
        yield return reply;
        if (!reply.IsSuccess)
        {
            Log.Error($"Got a WWW error ({reply.FailureText}) when contacting savegame server.");
        }
        else if (ReadPackages(reply.Text) is { } answer)
        {
            // Checked before Packages is touched, so a maintenance reply needs no list.
            if (answer.Maintenance)
            {
                Log.Info("SaveGameServer is offline...");
                yield break;
            }

            // Has to come before Initialize, which reports an error instead of opening the store
            // when there are no items.
            SetPaymentItems(answer.Packages.Select(static package => new PaymentItem
            {
                Value = package.Base,
                BonusValue = package.Bonus,
                IsBonusOffer = package.BonusPremium != 0,
                PackageId = package.PackageName,
                Tier = package.Tier,
            }));
            Initialize();
        }
    }

    /// <summary>
    /// Null means unreadable, and the error is already logged, so the caller just stops.
    /// </summary>
    private static SaveGameServerResponse? ReadPackages(string reply)
    {
        try
        {
            return JsonText.Read<SaveGameServerResponse>(reply, JsonRules.AnyCase);
        }
        catch (JsonException exception)
        {
            Log.Error($"The savegame server's packages can't be read: {exception.Message}");
            return null;
        }
    }

    private sealed record SaveGameServerResponse(List<SaveGameServerPackage> Packages, bool Maintenance);

    private sealed record SaveGameServerPackage(int Base, int Bonus, string Tier, string PackageName, int BonusPremium);
}
