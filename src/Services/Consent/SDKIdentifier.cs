namespace Vostrel.Services.SdkConsent;

/// <summary>Makers of tools that follow what players do. Answers are stored by these names.</summary>
public enum SDKIdentifier
{
    Adjust = 0,
    EngineAds = 1,
    EngineAnalytics = 2,
    GooglePlayGamesSDK = 3,
    GoogleFirebase = 4,
    GoogleAdmob = 5,
}
