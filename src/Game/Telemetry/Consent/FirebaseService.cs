namespace Pelorin.Manager;

public sealed class FirebaseService : Component, IConsentService
{
    public SDKIdentifier Identifier => SDKIdentifier.GoogleFirebase;
}
