/*
 * Keeps the five identity texts in step between the preferences and the SavegameData object in
 * memory. The getters read memory alone, so LoadOfflineUserData has to run at the start before
 * they show a stored player. UpdateUserData writes the store first and then loads from it, so
 * memory ends up with what was stored. DeleteKeys empties the store alone, and SavegameData keeps
 * its values until somebody changes them.
 */
namespace Vostrel.Services.Savegame.Internal;

/// <summary>Keeps who the player is to the server, from one start to the next.</summary>
public sealed class UserDataHandler(Preferences preferences, string appId, SavegameData savegameData)
{
    private readonly string sgIdKey = $"{appId}_SgId";
    private readonly string signKeyKey = $"{appId}_SignKey";
    private readonly string supportKeyKey = $"{appId}_SupportKey";
    private readonly string paymentIdKey = $"{appId}_PaymentId";
    private readonly string deviceIdKey = $"{appId}_UniqueDeviceIdentifier";

    public SavegameData SavegameData { get; internal set; } = savegameData;

    public string? SgId => SavegameData.Sgid;

    public string? SignKey => SavegameData.SignKey;

    public string? SupportKey => SavegameData.SupportKey;

    public string? PaymentId => SavegameData.PaymentId;

    public string? UniqueDeviceIdentifier => SavegameData.DeviceId;

    /// <summary>False when no player was stored.</summary>
    public bool LoadOfflineUserData()
    {
        // Only the key of the id is looked for. An id that is stored but empty gets past this test
        // and still gives false below, though SavegameData has then been overwritten.
        if (!preferences.Has(sgIdKey))
        {
            return false;
        }

        LoadPlayerPrefs();
        return !HasBrokenUserData();
    }

    public void UpdateUserData(UserData userData)
    {
        preferences.SetText(sgIdKey, userData.Sgid ?? "");
        // The sign key is the one text stored in protected form, and LoadPlayerPrefs must reveal
        // it again. Change both together.
        preferences.SetText(signKeyKey, SecretText.Protect(userData.SignKey ?? ""));
        preferences.SetText(supportKeyKey, userData.SupportKey ?? "");
        preferences.SetText(paymentIdKey, userData.PaymentId ?? "");
        preferences.SetText(deviceIdKey, userData.DeviceId ?? "");
        preferences.Flush();
        LoadPlayerPrefs();
    }

    public void DeleteKeys()
    {
        // The player id of PaymentModule goes too, although this class neither reads nor writes
        // it.
        foreach (var key in (string[])[sgIdKey, signKeyKey, supportKeyKey, paymentIdKey, deviceIdKey, PaymentModule.PlayerIdKey])
        {
            preferences.Delete(key);
        }

        preferences.Flush();
    }

    public bool HasBrokenUserData() => string.IsNullOrEmpty(SgId);

    private void LoadPlayerPrefs()
    {
        SavegameData.Sgid = preferences.GetText(sgIdKey);
        SavegameData.SignKey = SecretText.Reveal(preferences.GetText(signKeyKey));
        SavegameData.SupportKey = preferences.GetText(supportKeyKey);
        SavegameData.PaymentId = preferences.GetText(paymentIdKey);
        SavegameData.DeviceId = preferences.GetText(deviceIdKey);
    }
}
