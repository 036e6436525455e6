/*
 * Holds sound and quality settings and two facts about the player. Setters leave saving to the
 * next save that anyone asks for. Quality and registration date store their defaults at the first
 * read, which happens when a state is loaded.
 */
namespace Pelorin;

/// <summary>What the player has chosen, and facts about the player.</summary>
public sealed partial class PlayerAccountService
{
    public event Action<int>? OnQualityChanged;

    public bool GetSettingsBGMActive() => GenericGet("SettingsBGMActive", true);

    public void SetSettingsBGMActive(bool active) => GenericSet("SettingsBGMActive", active, save: false);

    public bool GetSettingsSFXActive() => GenericGet("SettingsSFXActive", true);

    public void SetSettingsSFXActive(bool active) => GenericSet("SettingsSFXActive", active, save: false);

    /// <summary>
    /// The first read goes through the setter and so also raises OnQualityChanged.
    /// </summary>
    public int GetQualityLevel() => GenericGet("QualityLevel", 0, SetHighQualityActive);

    public void SetHighQualityActive(int qualityLevel)
    {
        GenericSet("QualityLevel", qualityLevel, save: false);
        // Reading back ends at once, because the value was stored just above; raised before that,
        // the first read would call itself again.
        OnQualityChanged?.Invoke(GetQualityLevel());
    }

    /// <summary>The player has paid real money.</summary>
    public bool GetIsPaymentUser() => GenericGet("IsPaymentUser", false);

    public void SetIsPaymentUser(bool isPaymentUser) => GenericSet("IsPaymentUser", isPaymentUser, save: false);

    /// <summary>
    /// The first read fixes the date, and later reads return that one instead of the current time.
    /// </summary>
    public DateTime GetRegistrationDate() => GenericGet("RegistrationDate", Now, SetRegistrationDate);

    public void SetRegistrationDate(DateTime date) => GenericSet("RegistrationDate", date, save: false);
}
