using System.Collections;

namespace Vostrel.Services.SdkConsent;

/// <summary>
/// Asks the player who may follow what they do, before anybody does. The start of the game waits for the answer, and
/// nothing is asked twice.
/// </summary>
public sealed partial class SDKConsentService : Component, IInitializeableService
{
    private const int AdultEnough = 13;
    private const string RegionWithAgeCheck = "USA";

    private readonly ConsentAnswers answers = new(Runtime.Platform);

    /// <summary>The player has answered.</summary>
    public event Action? EventPopupClosed;

    public bool IsInitialized { get; private set; }

    public string InitializeMessage => "Checking Consent";

    public int Priority => (int)GameInitializingPriorities.PreInitialization;

    /// <summary>Where the law wants to know the player's age.</summary>
    public static bool IsAgeAsked => Runtime.Platform.Device.Region.Equals(RegionWithAgeCheck, StringComparison.OrdinalIgnoreCase);

    /// <summary>Until somebody has said that they are old enough. Who was too young is sent away at each start.</summary>
    public bool ShouldCheckAge => IsAgeAsked && answers.Age is not >= AdultEnough;

    public bool IsTooYoung => answers.Age < AdultEnough;

    public static bool IsNecessary(SDKIdentifier identifier) =>
        identifier is SDKIdentifier.Adjust or SDKIdentifier.EngineAnalytics or SDKIdentifier.GooglePlayGamesSDK;

    /// <summary>Those that this game carries.</summary>
    public static List<SDKIdentifier> GetSDKsInProject() =>
        ServiceManager.GetServices<IConsentService>().ConvertAll(service => service.Identifier);

    public IEnumerator Initialize()
    {
        while ((AndroidPopupNeedsToBeDisplayed() || ShouldCheckAge) && Popups.HasOpenPopups())
        {
            // One question at a time: without a network there already is one.
            yield return null;
        }

        if (CheckUserConsent())
        {
            yield return Wait.Until(() => IsInitialized);
        }

        IsInitialized = true;
    }

    public bool WasUserAskedForConsentBefore() => answers.WasAsked;

    public bool HasUserAllowedToTrack(SDKIdentifier identifier) => answers[identifier];

    /// <summary>The service behind it hears of it only when the answer is a new one.</summary>
    public void SetUserHasAllowedToTrack(SDKIdentifier identifier, bool allowedToTrack)
    {
        if (answers.Has(identifier) && answers[identifier] == allowedToTrack)
        {
            return;
        }

        answers[identifier] = allowedToTrack;
        answers.Keep();
        ServiceLogger.Log(this, $"Set User Permission to track for {identifier} to {(allowedToTrack ? 1 : 0)}");
        ServiceManager.GetServices<IConsentService>().Find(service => service.Identifier == identifier)?.OnConsentChanged(allowedToTrack);
    }

    public void SetGivenAge(int years)
    {
        answers.Age = years;
        answers.Keep();
    }
}
