/*
 * Sends an event to the configured server when the player gains a level or finishes a lesson.
 * OnAllRegistered subscribes to the account and the tutorial, and OnUnRegister undoes it. Both
 * events go through Tell, which checks the consent held in one flag.
 */
namespace Pelorin.Manager;

/// <summary>Tells the makers how far players come, if they like that. Without their yes nothing leaves the game.</summary>
public sealed class FirebaseService : Component, IConsentService
{
    private readonly EventServer server = new(Runtime.Platform.Settings.Read<AnalyticsSettings>("Analytics").Url);
    /// <summary>
    /// False until Initialize or OnConsentChanged sets it; events before that are dropped, not kept
    /// for later.
    /// </summary>
    private bool collects;

    public SDKIdentifier Identifier => SDKIdentifier.GoogleFirebase;

    private static PlayerAccountService Account => ServiceManager.GetService<PlayerAccountService>();

    private static TutorialService Tutorial => ServiceManager.GetService<TutorialService>();

    public void OnAllRegistered()
    {
        Account.OnPlayerAccountInit += Initialize;
        Account.OnLevelUp += OnLevelUp;
        Tutorial.OnTutorialComplete += OnTutorialComplete;
    }

    public void OnUnRegister()
    {
        Account.OnPlayerAccountInit -= Initialize;
        Account.OnLevelUp -= OnLevelUp;
        Tutorial.OnTutorialComplete -= OnTutorialComplete;
    }

    public void OnConsentChanged(bool hasConsent) => collects = hasConsent;

    /// <summary>The answer may be from an earlier run.</summary>
    private void Initialize()
    {
        collects = this.HasConsent();
        if (!collects)
        {
            // Without a stored yes the consent service is asked to check; a later answer arrives
            // through OnConsentChanged.
            ServiceManager.GetService<SDKConsentService>().CheckUserConsent();
        }
    }

    /// <summary>
    /// The @ only lets the keyword serve as a name; the property is called "event".
    /// </summary>
    private void OnLevelUp(int level) => Tell(new { @event = "level_up", level });

    private void OnTutorialComplete() => Tell(new { @event = "tutorial_complete" });

    private void Tell(object happened)
    {
        if (collects && server.Exists)
        {
            server.Send(happened);
        }
    }
}
