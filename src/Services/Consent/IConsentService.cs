namespace Vostrel.Services.SdkConsent;

/// <summary>Follows what players do, and only as long as they allow it.</summary>
public interface IConsentService : IService
{
    SDKIdentifier Identifier { get; }

    void OnConsentChanged(bool hasConsent) => Log.Info($"{Identifier} {(hasConsent ? "may" : "may not")} follow the player.");
}
