/*
 * Answers to the consent system for SDKIdentifier.EngineAnalytics and adds only that identifier.
 */
namespace Pelorin.Manager;

public sealed class EngineAnalyticsConsentService : Component, IConsentService
{
    public SDKIdentifier Identifier => SDKIdentifier.EngineAnalytics;
}
