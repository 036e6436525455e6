/*
 * Names Google Play Games as the SDK that this consent service answers for.
 */
namespace Pelorin.Manager;

public sealed class GooglePlayConsentService : Component, IConsentService
{
    public SDKIdentifier Identifier => SDKIdentifier.GooglePlayGamesSDK;
}
