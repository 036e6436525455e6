namespace Vostrel.Services.SdkConsent;

public static class SDKConsentServiceExtension
{
    /// <summary>To be asked before anything is sent.</summary>
    public static bool HasConsent(this IConsentService service) =>
        ServiceManager.GetService<SDKConsentService>().HasUserAllowedToTrack(service.Identifier);
}
